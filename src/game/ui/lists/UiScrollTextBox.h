// A text of any length: a short one stands in the middle of its box, a long one begins at the top
// and scrolls.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/ScrollView.h"
#include "foundation/Names.h"

#include <string_view>

namespace inn {

class UiScrollTextBox : public Component {
public:
    Ref<Label> Text;
    Ref<engine::ScrollView> ScrollView;

    void Set(std::string_view str);
    bool IsReady() const { return isReady; } // a text was set

    void OnAfterUpdate() override;

private:
    Vec2 Heights() const { return {Text->ShownSize().y, ScrollView->Panel().Size.y}; }

    bool isReady = false;
    Vec2 shownHeights{0, 0}; // of text and view when the text was put into its place
};

} // namespace inn
