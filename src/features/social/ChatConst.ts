export enum EChatContentType {
  onlyText = 1,
  onlyEmoji = 2,
}
