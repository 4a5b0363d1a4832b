/** Words as a tree of characters. */
export class Trie {
  private readonly root = new TrieNode();

  insert(words: readonly string[]): void {
    for (const word of words) this.insertOne(word);
  }

  insertOne(word: string): void {
    let node = this.root;
    for (const unit of word.split('')) {
      const next = node.children.get(unit) ?? new TrieNode();
      node.children.set(unit, next);
      node = next;
    }
    if (node !== this.root) node.isEndOfWord = true;
  }

  /** Whether the whole text is a listed word. */
  search(text: string): boolean {
    return text !== '' && this.longestAt(text, 0) === text.length;
  }

  /** Length of the longest listed word that begins at `start`; 0 if there is none. */
  longestAt(text: string, start: number): number {
    let longest = 0;
    let node: TrieNode | undefined = this.root;
    for (let i = start; i < text.length; i++) {
      node = node.children.get(text[i] as string);
      if (!node) break;
      if (node.isEndOfWord) longest = i + 1 - start;
    }
    return longest;
  }
}

class TrieNode {
  readonly children = new Map<string, TrieNode>();
  isEndOfWord = false;
}

let trie = new Trie();

/** Masks banned words in player-written text. Matching is case-sensitive. */
export const TrieUtil = {
  init(words: readonly string[]): void {
    trie = new Trie();
    trie.insert(words);
  },

  /** Replaces each character of a banned word with an asterisk; the longest match wins. */
  replace(text: string): string {
    let masked = '';
    for (let i = 0; i < text.length; ) {
      const length = trie.longestAt(text, i);
      masked += length > 0 ? '*'.repeat(length) : text[i];
      i += Math.max(1, length);
    }
    return masked;
  },

  hasSensitiveness(text: string): boolean {
    for (let i = 0; i < text.length; i++) if (trie.longestAt(text, i) > 0) return true;
    return false;
  },
};
