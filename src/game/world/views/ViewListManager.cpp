#include "world/views/ViewListManager.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

int ViewListManager::GetIndexOfView(const ViewBase& view) const {
    const auto place = std::ranges::find(viewList, &view, &Ref<ViewBase>::Get);
    if (place == viewList.end())
        throw std::out_of_range("The main screen does not have this view.");
    return static_cast<int>(place - viewList.begin());
}

ViewBase& ViewListManager::GetRightNextView(const ViewBase& view, bool towardRight) const {
    const auto count = viewList.size();
    return *viewList[(GetIndexOfView(view) + (towardRight ? 1 : count - 1)) % count];
}

bool ViewListManager::IsTargetViewOnRight(const ViewBase& current, const ViewBase& target) const {
    const int count = static_cast<int>(viewList.size());
    const int toRight = (GetIndexOfView(target) - GetIndexOfView(current) + count) % count;
    return toRight < count - toRight;
}

ViewBase& ViewListManager::BringNext(const ViewBase& current, bool towardRight) const {
    ViewBase& next = GetRightNextView(current, towardRight);
    Vec3 place = next.Owner().LocalPosition();
    place.x = current.Owner().LocalPosition().x + (towardRight ? ViewBase::Width : -ViewBase::Width);
    next.Owner().SetLocalPosition(place);
    return next;
}

void ViewListManager::OpenWay(const ViewBase& current, bool towardRight) {
    const int index = GetIndexOfView(current);
    std::ranges::rotate(viewList, viewList.begin() + (towardRight ? index : index + 1));
    const int newIndex = GetIndexOfView(current);
    const float x = current.Owner().LocalPosition().x;
    for (int i = 0; i < static_cast<int>(viewList.size()); ++i) {
        Object& object = viewList[i]->Owner();
        const Vec3 place = object.LocalPosition();
        object.SetLocalPosition({x + static_cast<float>((i - newIndex) * ViewBase::Width), place.y, place.z});
    }
}

} // namespace inn
