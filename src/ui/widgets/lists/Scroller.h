#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <typeindex>
#include <unordered_map>
#include <vector>

#include "ui/widgets/lists/ZarvoScrollRect.h"

/// A row of a list. Each list has its own kinds of rows.
struct ScrollerData {
  virtual ~ScrollerData() = default;
};

/// What shows a row. When the row has scrolled away, the view is used again for another one of its kind. Its template
/// is the file that has the name of the class, and says how high the row is:
///
///     class FixtureCellView : public CellView, public ScrollerCellView<FixtureRow> {
///       Q_OBJECT
///       QML_NAMED_ELEMENT(FixtureCellViewBehaviour)  // FixtureCellView.qml begins with it
class CellView : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_ANONYMOUS
  Q_PROPERTY(bool isPressed MEMBER isPressed_ NOTIFY pressedChanged)
  Q_PROPERTY(bool isOwn MEMBER isOwn_ NOTIFY isOwnChanged)

 public:
  int dataIndex() const { return dataIndex_; }

  void pointerDown(const PointerEvent&) override { setPressed(onTap_ != nullptr); }
  void pointerUp(const PointerEvent&) override { setPressed(false); }
  void pointerExit(const PointerEvent&) override { setPressed(false); }
  void pointerClick(const PointerEvent&) override;

 Q_SIGNALS:
  void pressedChanged();
  void isOwnChanged();

 protected:
  /// Whether the row is about the user's own club, and carries its colour.
  void setOwn(bool isOwn);

 private:
  friend class Scroller;

  void setPressed(bool isPressed);

  int dataIndex_ = -1;
  bool isPressed_ = false;
  bool isOwn_ = false;
  std::function<void()> onTap_;
};

template <class RowData>
class ScrollerCellView {
 public:
  using Row = RowData;
  virtual ~ScrollerCellView() = default;
  virtual void SetData(const Row& row) = 0;
};

/// The list of the whole client, however long: only the rows in sight have a view. A screen says once which views it
/// has, and what a tap on such a row does. Then it hands over rows:
///
///     list->AddKind<FixtureCellView>([](const FixtureRow& row) { showMatch(row.matchId); });
///     list->SetRows(rows);
class Scroller : public ZarvoScrollRect {
  Q_OBJECT
  QML_NAMED_ELEMENT(ScrollerBehaviour)
  Q_PROPERTY(double spacing READ spacing WRITE setSpacing)
  Q_PROPERTY(double paddingTop READ paddingTop WRITE setPaddingTop)
  Q_PROPERTY(double paddingBottom READ paddingBottom WRITE setPaddingBottom)
  Q_PROPERTY(double overhang MEMBER overhang)

 public:
  using Rows = std::vector<std::shared_ptr<ScrollerData>>;

  template <class View>
  void AddKind(std::function<void(const typename View::Row&)> onTap = {}) {
    using Row = typename View::Row;
    Kind& kind = kinds_[typeid(Row)];
    kind.cellTemplate = View::staticMetaObject.className();
    kind.fill = [](CellView& view, const ScrollerData& row) {
      ScrollerCellView<Row>* cell = qobject_cast<View*>(&view);
      if (!cell) return qCritical("%s.qml begins with another type", View::staticMetaObject.className());
      cell->SetData(static_cast<const Row&>(row));
    };
    if (onTap) kind.onTap = [onTap](const ScrollerData& row) { onTap(static_cast<const Row&>(row)); };
  }
  /// The same where the rows have another size in this list than their template says.
  template <class View>
  void AddKind(double size, std::function<void(const typename View::Row&)> onTap = {}) {
    AddKind<View>(std::move(onTap));
    kinds_.at(typeid(typename View::Row)).size = size;
  }

  /// Keeps the place where the user is when rows are only added at the end, else begins at the top.
  void SetRows(Rows rows, bool keepPosition = false);
  template <class Row>
  void SetRows(const std::vector<Row>& rows, bool keepPosition = false) {
    Rows shared;
    for (const Row& row : rows) shared.push_back(std::make_shared<Row>(row));
    SetRows(std::move(shared), keepPosition);
  }
  /// Begins at that row: those above it need no views. As long as the user hasn't moved the list, it stands there in
  /// every size of the window.
  void SetRowsFrom(int dataIndex, Rows rows);
  /// Begins at the top, or further down when that row, the user's own, isn't in sight from there.
  void SetRowsAround(int dataIndex, Rows rows);
  bool IsAtBeginning() const { return position() == beginsAt_; }
  const Rows& GetRows() const { return rows_; }
  int GetNumberOfCells() const { return int(rows_.size()); }
  double GetCellViewSize(int dataIndex) const { return KindOf(dataIndex).size; }
  double contentLength() const override;

  /// Fills the views in sight anew, after their rows have changed.
  void RefreshActiveCellViews();
  void JumpToDataIndex(int dataIndex, double seconds = 0, Ease ease = ease::inOutQuad,
                       std::function<void()> onEnd = {});

  int FirstVisibleIndex() const { return first_; }
  int LastVisibleIndex() const { return last_; }
  CellView* CellViewAt(int dataIndex) const;

  double spacing() const { return spacing_; }
  void setSpacing(double spacing);
  /// The same with the padding at both ends, while the list is in motion: the views in sight only move.
  void Spread(double spacing, double padding);
  double paddingTop() const { return paddingTop_; }
  void setPaddingTop(double padding);
  double paddingBottom() const { return paddingBottom_; }
  void setPaddingBottom(double padding);

  /// Views stick out so far above their row: they come into use that much earlier.
  double overhang = 0;

  /// A view comes into use for a row, or is about to leave it.
  Event<CellView*, bool> OnCellVisibilityChanged;

 protected:
  void componentComplete() override;
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  struct Kind {
    QString cellTemplate;
    double size = 0;  // known from its first view on
    std::function<void(CellView&, const ScrollerData&)> fill;
    std::function<void(const ScrollerData&)> onTap;
  };

  void Take(Rows rows);
  void Begin();
  void ShowFrom(double position);
  const Kind& KindOf(int dataIndex) const;
  void Measure();
  void LearnSize(std::type_index row, Kind& kind);
  /// Where a row begins, seen from the first one.
  double PlaceOf(int dataIndex) const { return paddingTop_ + ends_[dataIndex] + spacing_ * dataIndex; }
  double PositionOf(int dataIndex) const;
  double PositionAround(int dataIndex) const;
  int RowAt(double place) const;
  void ShowVisibleRows();
  void Show(int dataIndex);
  void PlaceCell(CellView& cell) const;
  void Release(int dataIndex);
  void ReleaseAll();

  std::unordered_map<std::type_index, Kind> kinds_;
  Rows rows_;
  std::vector<double> ends_{0};  // sizes added up: ends_[i] is what lies before row i, without spacing
  std::unordered_map<int, CellView*> shown_;
  std::unordered_map<std::type_index, std::vector<CellView*>> spare_;
  int firstRow_ = 0;               // that it was filled from
  std::optional<int> rowInSight_;  // that it was filled around
  double beginsAt_ = 0;            // its position
  int first_ = 0;
  int last_ = -1;
  double spacing_ = 0;
  double paddingTop_ = 0;
  double paddingBottom_ = 0;
};
