/*
 * Passes one visibility to the notices among its children, and remembers whether it is open so
 * that ShowGrid can't reveal them while closed.
 */
#include "ui/noti/NotiButtonGrid.h"

#include "engine/core/Bindable.h"
#include "ui/noti/NotiButtonBase.h"

namespace inn {

BINDABLE(NotiButtonGrid, Component);

void NotiButtonGrid::Set(bool open, bool isShown) {
    isOpen = open;
    for (const Object* const child : Owner().Children())
        if (const Ref<NotiButtonBase> button = child->Get<NotiButtonBase>())
            button->Show(open && isShown);
}

} // namespace inn
