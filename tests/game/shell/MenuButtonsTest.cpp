#include "app/GlobalObjectHolder.h"
#include "shell/menu/MenuCategory.h"
#include "shell/menu/MenuControl.h"
#include "shell/menu/MenuItem.h"
#include "tests/game/support/GameFixture.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {
namespace {

class MainMenuOfTheInn : public GameFixture {
protected:
    void Choose(const MenuButton& button) {
        TapAndSettle((button.Owner().Name() + "/" + button.BackgroundSprite->Owner().Name()).c_str());
        Advance(0.6);
    }
    void ExpectAWindowOf(const Component& button) {
        ASSERT_TRUE(TopWindow()) << button.Owner().Name();
        TopWindow()->WindowStack->CloseAllWindowStack();
        Settle();
        Advance(0.4);
    }
};

TEST_F(MainMenuOfTheInn, NoButtonIsDead) {
    EnterInn();
    Advance(0.4);
    MenuControl& menu = *As<MenuControl>(*SceneObjects().InnBottomMenu);
    for (const Ref<MenuCategory>& category : menu.CategoryList()) {
        Choose(*category);
        if (!category->Selected()) {
            ExpectAWindowOf(*category);
            continue;
        }
        for (const Ref<MenuItem>& item : category->Items()) {
            if (!category->Selected())
                Choose(*category);
            Choose(*item);
            EXPECT_FALSE(category->Selected());
            ExpectAWindowOf(*item);
        }
    }
}

} // namespace
} // namespace inn
