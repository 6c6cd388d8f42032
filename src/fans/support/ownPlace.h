#pragma once

#include "ui/widgets/lists/Scroller.h"

/// The user's own row is always in sight: it stands at the foot of a ranking, too, while the list has it elsewhere. All
/// rows are equally high.
inline void updateOwnPlace(const Scroller& list, Scroller& foot) {
  if (foot.GetRows().empty()) return foot.setActive(false);
  const auto& rows = list.GetRows();
  const auto own = std::ranges::find(rows, foot.GetRows().front());
  const double height = foot.GetCellViewSize(0), top = double(own - rows.begin()) * height - list.position();
  foot.setActive(own == rows.end() || top < 0 || top + height > list.viewLength());
}

inline void followOwnPlace(Scroller& list, Scroller& foot) {
  list.setPaddingBottom(86);  // so that the last row isn't hidden
  list.OnScrolled.add(foot, [&list, &foot](double) { updateOwnPlace(list, foot); });
}

/// One of the rows of the list or, when it has not come so far, another one.
inline void showOwnPlace(const Scroller& list, Scroller& foot, std::shared_ptr<ScrollerData> own) {
  foot.SetRows(own ? Scroller::Rows{std::move(own)} : Scroller::Rows());
  updateOwnPlace(list, foot);
}
