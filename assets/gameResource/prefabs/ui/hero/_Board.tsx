import { Box, Dim, IconButton, Page, type PageProps, Row, Title } from '#prefab/blocks';
import type { Children } from '#prefab/node';

interface BoardProps extends PageProps {
  /** Beside the button that leads back. */
  foot?: Children;
}

/** A screen that is one tall card, as high as the device lets it be. */
export const Board = ({ title = '', foot, children, ...rest }: BoardProps) => (
  <Page {...rest} back={false} components={{ [rest.name]: { btn_closeSelf: 'node:./btn_back' } }}>
    <Dim />
    <Box name="Panel" frame="ui/window" left={16} right={16} top={176} bottom={156} components={{ BlockInput: {} }}>
      {children}
      <Title text={title} top={-50} />
    </Box>
    <IconButton name="btn_back" sign="back" left={24} bottom={32} size={[96, 106]} />
    <Row size={[480, 106]} bottom={32} gap={16}>
      {foot}
    </Row>
  </Page>
);
