/** Progress of the beast tutorial. Its last step is in battle. */
export enum BeastGuideStep {
  Summon = 1,
  Synthesis = 2,
  Battle = 3,
  Over = 4,
}
