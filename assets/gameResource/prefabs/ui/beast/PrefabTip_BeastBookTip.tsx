/*
 * Lists what each rank of the altar unlocks, one row per entry of the table.
 */
import { Box, Column, Img, Label } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * The order counts: a perk's position gives its node names, and the first one gets no locked form.
 */
const PERKS = [
  { rank: '一阶', perk: '解锁第一个守护灵位置' },
  { rank: '二阶', perk: '解锁第二个守护灵位置' },
  { rank: '三阶', perk: '解锁第三个守护灵位置' },
  { rank: '四阶', perk: '使用守护灵技能后，本回合攻击力+20%' },
];
const SIZE: [width: number, height: number] = [580, 112];

interface PerkProps extends NodeProps {
  rank: string;
  perk: string;
  locked?: boolean;
}

/**
 * `rest` comes after the frame and size, so a caller can override them; it also carries the name
 * and `hidden`.
 */
const Perk = ({ rank, perk, locked = false, ...rest }: PerkProps) => (
  <Box frame={locked ? 'ui/inset' : 'ui/sheet'} size={SIZE} {...rest}>
    <Label text={rank} size={30} tone={locked ? 'soft' : 'orange'} align="left" left={22} />
    <Label
      text={perk}
      size={25}
      tone={locked ? 'soft' : 'brown'}
      align="left"
      left={112}
      width={380}
      lineHeight={36}
      wrap
    />
    <Img frame={locked ? 'ui/lock' : 'check-mark-button'} size={[52, 52]} right={18} />
  </Box>
);

/**
 * Index 0 gives only unlocked1, while index 1 gives unlocked2 with a hidden locked2 on the same
 * spot. Four rows and three gaps of 10 take 478 of the 500 height.
 */
export default (
  <Sheet name="PrefabTip_BeastBookTip" title="祭坛天赋" size={[640, 640]}>
    <Column gap={10} size={[580, 500]} top={86}>
      {PERKS.map((perk, i) => (
        <node size={SIZE}>
          <Perk name={`unlocked${i + 1}`} {...perk} />
          {i > 0 && <Perk name={`locked${i + 1}`} {...perk} locked hidden />}
        </node>
      ))}
    </Column>
  </Sheet>
);
