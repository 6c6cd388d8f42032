/*
 * Keeps views for the rows in sight and passes them on between rows of one type. New rows go
 * through Take, which releases the old views and measures; then a position is set, and
 * ShowVisibleRows brings shown_ in line with it. Released views wait in spare_ until Show needs
 * one. A kind has to be added before rows of it are handed over, since kinds_.at throws for an
 * unknown type.
 */
#include "ui/widgets/lists/Scroller.h"

#include <algorithm>

#include "platform/scene/Templates.h"

void CellView::setPressed(bool isPressed) {
  if (std::exchange(isPressed_, isPressed) != isPressed) Q_EMIT pressedChanged();
}

void CellView::setOwn(bool isOwn) {
  if (std::exchange(isOwn_, isOwn) != isOwn) Q_EMIT isOwnChanged();
}

void CellView::pointerClick(const PointerEvent&) {
  if (const auto tap = onTap_) tap();  // what it does may end the row
}

void Scroller::componentComplete() {
  ZarvoScrollRect::componentComplete();
  OnScrolled.add(*this, [this](double) { ShowVisibleRows(); });
}

void Scroller::geometryChange(const QRectF& now, const QRectF& before) {
  // Asked first, because beginsAt_ still belongs to the old size.
  const bool isUnmoved = IsAtBeginning();
  ZarvoScrollRect::geometryChange(now, before);
  if (now.size() == before.size() || !isComponentComplete()) return;
  const bool hasOtherBreadth = isHorizontal ? now.height() != before.height() : now.width() != before.width();
  // Show sets a view's size only when the view takes a row, so another breadth needs them all
  // taken anew.
  if (hasOtherBreadth) ReleaseAll();  // else the rows in sight stay as they are
  isUnmoved ? Begin() : ShowVisibleRows();
}

const Scroller::Kind& Scroller::KindOf(int dataIndex) const {
  // ScrollerData is polymorphic, so typeid gives the type the row was made as, which is the key
  // that AddKind used.
  const ScrollerData& row = *rows_[dataIndex];
  return kinds_.at(typeid(row));
}

void Scroller::Measure() {
  // The leading 0 makes ends_ one longer than rows_: sizes 50 and 80 give 0, 50, 130.
  ends_.assign(1, 0);
  for (const auto& data : rows_) {
    const ScrollerData& row = *data;
    Kind& kind = kinds_.at(typeid(row));
    if (kind.size == 0) LearnSize(typeid(row), kind);
    ends_.push_back(ends_.back() + kind.size);
  }
}

/// From a view that waits for its row then.
void Scroller::LearnSize(std::type_index row, Kind& kind) {
  auto* cell = copyTemplate<CellView>(kind.cellTemplate, content);
  if (!cell) return;
  kind.size = isHorizontal ? cell->width() : cell->height();
  if (kind.size <= 0) qCritical("%s.qml doesn't say how large a row is", qPrintable(kind.cellTemplate));
  cell->setActive(false);
  spare_[row].push_back(cell);
}

double Scroller::contentLength() const {
  // Spacing lies only between rows: three of 50 with spacing 10 and padding 5 at both ends make 5
  // + 150 + 20 + 5 = 180.
  return rows_.empty() ? 0 : paddingTop_ + ends_.back() + spacing_ * (GetNumberOfCells() - 1) + paddingBottom_;
}

// Binary search for the last row that begins at or before the place; a place in a gap belongs to
// the row before it. Rows beginning at 0, 60 and 120 give row 1 for 115. The middle is rounded up,
// as otherwise from = middle would make no progress with two rows left.
int Scroller::RowAt(double place) const {
  int from = 0, to = GetNumberOfCells() - 1;
  while (from < to) {
    const int middle = (from + to + 1) / 2;
    if (PlaceOf(middle) <= place)
      from = middle;
    else
      to = middle - 1;
  }
  return from;
}

void Scroller::SetRows(Rows rows, bool keepPosition) {
  if (!keepPosition) return SetRowsFrom(0, std::move(rows));
  Take(std::move(rows));
  // Fewer rows may have made the list shorter than the old position.
  ShowFrom(std::min(position(), longestWay()));
}

void Scroller::SetRowsFrom(int dataIndex, Rows rows) {
  stop();
  Take(std::move(rows));
  firstRow_ = dataIndex;
  rowInSight_.reset();
  Begin();
}

void Scroller::SetRowsAround(int dataIndex, Rows rows) {
  stop();
  Take(std::move(rows));
  if (!rows_.empty()) rowInSight_ = dataIndex;
  Begin();
}

// Also runs after a resize while the list is unmoved, which is why firstRow_ and rowInSight_
// outlast the filling.
void Scroller::Begin() {
  beginsAt_ = rowInSight_ ? PositionAround(*rowInSight_) : PositionOf(firstRow_);
  ShowFrom(beginsAt_);
}

void Scroller::Take(Rows rows) {
  // Has to come before the rows are replaced: Release looks up a view's row in rows_ to find the
  // right spare list.
  ReleaseAll();
  rows_ = std::move(rows);
  Measure();
}

void Scroller::ShowFrom(double position) {
  setPosition(position);
  ShowVisibleRows();
  Q_EMIT scrolled();
}

void Scroller::RefreshActiveCellViews() {
  ReleaseAll();
  ShowVisibleRows();
}

void Scroller::setSpacing(double spacing) {
  spacing_ = spacing;
  RefreshActiveCellViews();
}

void Scroller::Spread(double spacing, double padding) {
  spacing_ = spacing;
  paddingTop_ = paddingBottom_ = padding;
  // ShowVisibleRows places only the views it adds, so those already shown are moved here.
  for (const auto& [index, cell] : shown_) PlaceCell(*cell);
  ShowVisibleRows();
}

void Scroller::setPaddingTop(double padding) {
  paddingTop_ = padding;
  RefreshActiveCellViews();
}

void Scroller::setPaddingBottom(double padding) {
  paddingBottom_ = padding;
  RefreshActiveCellViews();
}

/// The position at which the row is at the top, or as near to it as the list's end allows.
double Scroller::PositionOf(int dataIndex) const {
  if (rows_.empty()) return 0;
  const int index = std::clamp(dataIndex, 0, GetNumberOfCells() - 1);
  // The padding is taken off again so that row 0 gives position 0 and not paddingTop_.
  return std::min(PlaceOf(index) - paddingTop_, longestWay());
}

/// 0 if the row can be seen from there, otherwise the position at which it is in the middle.
double Scroller::PositionAround(int dataIndex) const {
  const double size = GetCellViewSize(dataIndex), end = PlaceOf(dataIndex) + size;
  // In a view of 400, a row of 50 that ends at 650 gives 650 - 225 = 425: the middle of both is
  // then at 625.
  return end <= viewLength() ? 0 : std::min(end - (viewLength() + size) / 2, longestWay());
}

void Scroller::JumpToDataIndex(int dataIndex, double seconds, Ease ease, std::function<void()> onEnd) {
  if (rows_.empty()) return;
  if (seconds > 0) {
    scrollTo(PositionOf(dataIndex), seconds).ease(ease).onEnd(std::move(onEnd));
    return;
  }
  setPosition(PositionOf(dataIndex));
  if (onEnd) onEnd();
}

CellView* Scroller::CellViewAt(int dataIndex) const {
  const auto cell = shown_.find(dataIndex);
  return cell == shown_.end() ? nullptr : cell->second;
}

void Scroller::ShowVisibleRows() {
  if (rows_.empty() || height() <= 0) {
    first_ = 0;
    last_ = -1;
    return;
  }
  first_ = RowAt(position());
  last_ = RowAt(position() + viewLength() + overhang);

  // Release erases from shown_, which would break the loop over it, so the indices are gathered
  // first. Releasing before showing lets Show use these views again at once.
  std::vector<int> gone;
  for (const auto& [index, cell] : shown_) {
    if (index < first_ || index > last_) gone.push_back(index);
  }
  for (const int index : gone) Release(index);
  for (int index = first_; index <= last_; ++index) {
    if (!shown_.contains(index)) Show(index);
  }
}

void Scroller::Show(int dataIndex) {
  const ScrollerData& row = *rows_[dataIndex];
  const Kind& kind = KindOf(dataIndex);
  std::vector<CellView*>& spare = spare_[typeid(row)];
  CellView* cell = nullptr;
  if (spare.empty()) {
    cell = copyTemplate<CellView>(kind.cellTemplate, content);
    if (!cell) return;
  } else {
    cell = spare.back();
    spare.pop_back();
  }
  cell->dataIndex_ = dataIndex;
  cell->setSize(isHorizontal ? QSizeF(kind.size, height()) : QSizeF(width(), kind.size));
  PlaceCell(*cell);
  shown_[dataIndex] = cell;
  cell->onTap_ = nullptr;
  // The tap shares ownership of its row, which therefore outlives a tap that replaces rows_. The
  // reference to the kind holds because an unordered_map doesn't move its elements.
  if (kind.onTap) cell->onTap_ = [&kind, data = rows_[dataIndex]] { kind.onTap(*data); };
  kind.fill(*cell, row);
  cell->setActive(true);
  OnCellVisibilityChanged.raise(cell, true);
}

void Scroller::PlaceCell(CellView& cell) const {
  const double begin = PlaceOf(cell.dataIndex_);
  cell.setPosition(isHorizontal ? QPointF(begin, 0) : QPointF(0, begin));
}

void Scroller::Release(int dataIndex) {
  CellView* cell = shown_.at(dataIndex);
  // Raised while the view is still in shown_, so that CellViewAt finds it for the listeners.
  OnCellVisibilityChanged.raise(cell, false);
  shown_.erase(dataIndex);
  cell->setActive(false);
  const ScrollerData& row = *rows_[dataIndex];
  spare_[typeid(row)].push_back(cell);
}

void Scroller::ReleaseAll() {
  while (!shown_.empty()) Release(shown_.begin()->first);
}
