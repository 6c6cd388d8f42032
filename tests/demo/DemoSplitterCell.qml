import Zyk.Demo

DemoSplitterCellBehaviour {}
