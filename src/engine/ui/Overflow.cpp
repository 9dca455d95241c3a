#include "engine/ui/Overflow.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Root.h"
#include "engine/ui/ScrollView.h"

#include <algorithm>
#include <cmath>

namespace engine {

BINDABLE(Overflow, Component, View);

void Overflow::OnAfterUpdate() {
    constexpr float leastHeight = 200;
    const Ref<Widget> part = Owner().Get<Widget>();
    const Ref<Widget> whole = (view ? view->Owner() : Owner()).Parent()->Get<Widget>();
    const Ref<Root> root = Owner().GetInParents<Root>();
    if (!part || !whole || !root)
        return;
    const float others = whole->Size.y - (view ? view : part)->Size.y;
    const float height = std::min(part->Size.y, std::max(root->Height() - others, leastHeight));
    if (std::abs((view ? view : part)->Size.y - height) < 1)
        return;
    if (!view)
        MoveIntoView();
    view->Size.y = height;
    LayOut(whole->Owner());
    Owner().GetInParents<ScrollView>()->Reset();
}

void Overflow::MoveIntoView() {
    view = Instantiate<Widget>(View, Owner().Parent());
    view->Owner().SetSiblingIndex(Owner().SiblingIndex());
    Owner().SetParent(view->Owner().GetInChildren<ScrollView>()->Owner());
}

} // namespace engine
