// Shows that there is more to see: arrows that blink at the ends of a scroll view, and its scroll
// bar, which fades when the view rests.
//
// The arrows go to their places by themselves; a template only says what they look like.
#pragma once

#include "engine/ui/ScrollView.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

class AdvenceListContent;
class UiScrollTextBox;

class ScrollSigns : public Component {
public:
    static constexpr int UpdatePlace = 2; // after lists

    OptionalRef<Sprite> IconUpOrLeft;
    OptionalRef<Sprite> IconDownOrRight;

    void OnEnable() override { HideArrows(); }
    void OnAfterUpdate() override;

protected:
    virtual Ref<engine::ScrollView> View() const = 0; // none: not ready yet
    virtual float Hidden() const { return 0.5f; }     // units beyond an end that call for no arrow

private:
    // A fiftieth in each frame, up and down between faint and full.
    struct Blink {
        int Fiftieths = 0;
        bool Rises = false;
        void Step();
    };
    void HideArrows();
    void ShowArrows(const engine::ScrollView& view);
    void FadeBar(const engine::ScrollView& view);

    Blink blink;
    float barAlpha = 0;
};

// --- Not used by the game yet

// For a recycling list. Half a row is not worth an arrow.
class ScrollIndicator : public ScrollSigns {
public:
    Ref<AdvenceListContent> TargetList;

protected:
    Ref<engine::ScrollView> View() const override;
    float Hidden() const override;
};

class TextBoxScrollIndicator : public ScrollSigns {
public:
    Ref<UiScrollTextBox> ScrollTextBox;

protected:
    Ref<engine::ScrollView> View() const override;
};

// For any other view.
class VerticalScrollIndicatorWithScrollView : public ScrollSigns {
public:
    Ref<engine::ScrollView> ScrollView;

protected:
    Ref<engine::ScrollView> View() const override { return ScrollView; }
};

} // namespace inn
