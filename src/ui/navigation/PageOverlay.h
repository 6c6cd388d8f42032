#pragma once

/// What covers a page until its work is done, such as a training's game or its result. "Back" asks it, never the page
/// below. It is an item in the page manager's topView.
class PageOverlay {
 public:
  virtual ~PageOverlay() = default;

  virtual void GoBack() = 0;
};
