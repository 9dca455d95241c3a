#include "ui/lists/UiScrollTextBox.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Layout.h"

namespace inn {

BINDABLE(UiScrollTextBox, Component, Text, ScrollView);

void UiScrollTextBox::Set(std::string_view str) {
    Text->Text = str;
    ScrollView->CentresSmallContents = true;
    LayOut(ScrollView->Owner());
    ScrollView->Reset();
    shownHeights = Heights();
    isReady = true;
}

// A page that opens later gives the view its size only then.
void UiScrollTextBox::OnAfterUpdate() {
    if (!isReady || Heights() == shownHeights)
        return;
    shownHeights = Heights();
    ScrollView->Reset();
}

} // namespace inn
