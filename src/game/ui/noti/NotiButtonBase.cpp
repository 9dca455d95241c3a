/*
 * Keeps a notice's text and visibility, and each frame either counts down to its removal or
 * updates the derived notice.
 */
#include "ui/noti/NotiButtonBase.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "ui/noti/NotiButtonManager.h"

namespace inn {

BINDABLE(NotiButtonBase, Component, ButtonType, SelfDestroy, SelfDestroyRemainInS, Sprite);

void NotiButtonBase::SetText(std::string text) {
    // The label is made with the first text and reused for later ones.
    if (!label) {
        label = Instantiate<Label>("UI2/Noti/NotiButtonDefaultLabel", Owner());
        label->Owner().SetLocalPosition({30, 35, 0});
    }
    label->Text = std::move(text);
    // A label made while the notice is hidden has to start hidden too.
    label->Owner().SetActive(isShow);
}

void NotiButtonBase::Show(bool isShown) {
    isShow = isShown;
    if (Sprite)
        Sprite->Owner().SetActive(isShown);
    if (label)
        label->Owner().SetActive(isShown);
}

void NotiButtonBase::OnUpdate() {
    // Time is subtracted only where SelfDestroy is set. The frame in which it runs out skips
    // UpdateChild.
    if (SelfDestroy && (SelfDestroyRemainInS -= Time().Delta()) <= 0)
        RemoveThisButton();
    else
        UpdateChild();
}

void NotiButtonBase::RemoveThisButton() {
    // Outside a row nothing is removed.
    if (const Ref<NotiButtonManager> row = Owner().GetInParents<NotiButtonManager>())
        row->RemoveNotiButton(*this);
}

} // namespace inn
