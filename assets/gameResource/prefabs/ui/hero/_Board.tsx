import { Box, Dim, IconButton, Page, type PageProps, Row, Title } from '#prefab/blocks';
import type { Children } from '#prefab/node';

interface BoardProps extends PageProps {
  /** Content shown beside the back button. */
  foot?: Children;
}

/** A screen made of one card that fills the available height. */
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
