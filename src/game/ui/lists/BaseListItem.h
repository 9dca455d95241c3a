// A row of a list. It is bound again and again while the list scrolls, so it keeps nothing of what
// it showed before:
//
//     void MailRow::OnSetItemData(int, ListEntry data) {
//         const Mail& mail = data.As<Mail>();
//         TitleLabel->Text = mail.Title;
//     }
#pragma once

#include "engine/core/Component.h"
#include "ui/lists/AnyList.h"

namespace inn {

class BaseListItem : public Component {
public:
    int itemIndex = -1; // of the element that it shows; the list keeps it

    virtual void OnStopedList() {} // rows were built, or the list has come to rest
    virtual void OnSetItemData(int /*index*/, ListEntry /*data*/) {}
};

} // namespace inn
