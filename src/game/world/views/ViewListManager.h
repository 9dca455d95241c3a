// The main screen's views from left to right. They stand in a ring: beyond the last comes the first.
#pragma once

#include "world/views/ViewBase.h"

#include <vector>

namespace inn {

class ViewListManager {
public:
    void AddView(Ref<ViewBase> view) { viewList.push_back(view); }
    const std::vector<Ref<ViewBase>>& Views() const { return viewList; }

    ViewBase& GetRightNextView(const ViewBase& view, bool towardRight) const;
    // That way is shorter; of two equal ones the left is.
    bool IsTargetViewOnRight(const ViewBase& current, const ViewBase& target) const;

    // The next view, which now stands beside the current one. A way past two views leaves it at the far end.
    ViewBase& BringNext(const ViewBase& current, bool towardRight) const;

    // Moves the views that lie behind the current one to the other end, so that the way leads on over all
    // of them. The current one stays where it is.
    void OpenWay(const ViewBase& current, bool towardRight);

private:
    int GetIndexOfView(const ViewBase& view) const;

    std::vector<Ref<ViewBase>> viewList;
};

} // namespace inn
