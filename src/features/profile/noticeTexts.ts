/**
 * Holds two long notices as rich text, each put together once at load by joining its paragraphs
 * with a dashed divider. The texts are plain constants and do not pass through the Language
 * lookup.
 */
const RULE = '\n<color=#c9a86a>- - - - - - - - - - - - - - - - - - - - -</color>\n';
/**
 * Ends with its own line break, so the body follows directly after the call in the template.
 */
const heading = (text: string): string => `<color=#e07a10><size=30>${text}</size></color>\n`;

/** The welcome text, with warnings against fraud. */
export const WELCOME = [
  `${heading('亲爱的勇者：')}欢迎来到营地！篝火已经点好，伙伴们正等着你一起出发。愿你的每一颗子弹都弹到该去的地方。`,
  `${heading('温馨提示')}我们不会用礼物换取你的联系方式，也不支持任何账号交易。在游戏里发布其他聊天工具信息的账号会被封禁。`,
  `${heading('谨防诈骗')}客服不会向你询问账号、密码或索要钱财。遇到这样的人，请不要理会，并告诉我们。`,
].join(RULE);

/** The rules of conduct and their penalties. */
export const STATEMENT = [
  `${heading('拒绝外挂')}使用外挂或脚本的账号会被封禁，情节严重的永久封禁。制作和出售外挂的人，我们会追究其法律责任。从工作室购买利用漏洞所得道具的账号，同样会被封禁。`,
  `${heading('清朗游戏')}发布违法言论、使用违法名称的玩家会被禁言或封禁，相关公会会被解散。游戏数据异常的账号会被封禁。`,
  `${heading('拒绝代充')}请只在游戏内充值。通过第三方、外币或好友之间代充得到的绿钻会被扣除，账号会被暂时或永久禁止登录。`,
  '营地的安宁需要每一位勇者。发现违规行为，请向我们举报。',
].join(RULE);
