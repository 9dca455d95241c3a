/*
 * Checks the row of notification buttons: where they stand, which are seen, and how they are
 * locked, found and removed. Tests add buttons through the fixture, let time pass for the gliding
 * and the timers, and read back the active ones in the row's order.
 */
#include "tests/engine/ui/InterfaceFixture.h"

#include "engine/core/Engine.h"
#include "engine/ui/Button.h"
#include "ui/noti/NotiButtonGrid.h"
#include "ui/noti/NotiButtonManager.h"

namespace inn {

class NotiButtons : public InterfaceFixture {
protected:
    using Kind = NotiButtonBase::NotiButtonType;
    NotiButtonBase& Add(const char* name, Kind kind = Kind::None) {
        auto& button =
            *Put<Sprite, TouchBox, Button, NotiButtonBase>(name, root, {0, 0}).Get<NotiButtonBase>();
        button.ButtonType = kind;
        button.Sprite = button.Owner().Get<Sprite>();
        row.Insert(button);
        return button;
    }
    // Names are joined without a gap, so one-letter names read as the order of the row.
    std::string Seen() {
        std::string names;
        for (const Ref<NotiButtonBase>& button : row.Buttons())
            if (button->Owner().IsActive())
                names += button->Owner().Name();
        return names;
    }

    NotiButtonManager& row = *Instantiate<NotiButtonManager>("UI2/Noti/NotiButtons", root);
};

TEST_F(NotiButtons, GlideToTheirPlaces) {
    Frame();
    Add("a");
    NotiButtonBase& second = Add("b");
    Advance(1);
    EXPECT_EQ(Find("a").LocalPosition(), Vec3(0));
    EXPECT_EQ(Find("b").LocalPosition(), Vec3(-row.CellWidth, 0, 0));
    // With six buttons only the first five are seen, and NotiEtc shows that there are more.
    for (const char* const name : {"c", "d", "e", "f"})
        Add(name);
    EXPECT_EQ(Seen(), "abcde");
    EXPECT_TRUE(row.NotiEtc->IsActive());
    // A clicked button goes to the end of the row, which becomes a, c, d, e, f, b, so b is now the
    // hidden one.
    row.NotiButtonClicked(second);
    EXPECT_EQ(Seen(), "acdef");
    // Without a, five are left and all fit. b is then the fifth, four cells from the start.
    row.RemoveNotiButton(*row.Buttons()[0]);
    EXPECT_EQ(Seen(), "cdefb");
    EXPECT_FALSE(row.NotiEtc->IsActive());
    Advance(1);
    EXPECT_EQ(second.Owner().LocalPosition(), Vec3(-4 * row.CellWidth, 0, 0));
}

TEST_F(NotiButtons, AreFoundLockedAndGoByThemselves) {
    NotiButtonBase& store = Add("store", Kind::Store);
    store.TargetLevelID = 7;
    store.SelfDestroy = true;
    store.SelfDestroyRemainInS = 2;
    store.SetText("Closed");
    // The lock also holds for buttons added while it is on, which is why the quest button comes
    // after it.
    row.LockClickButtonsForTutorial();
    NotiButtonBase& quest = Add("quest", Kind::QuestClear);
    EXPECT_FALSE(quest.Owner().Get<Button>()->IsEnabled());
    row.UnlockClickButtonsForTutorial();
    EXPECT_TRUE(quest.Owner().Get<Button>()->IsEnabled());
    EXPECT_EQ(row.Find(Kind::Store, 7), &store);
    EXPECT_FALSE(row.Find(Kind::Store, 8));
    Advance(2.1);
    EXPECT_EQ(Seen(), "quest");

    auto& grid = row.InnGridManager->Add<NotiButtonGrid>();
    grid.Close();
    grid.ShowGrid(true);
    EXPECT_FALSE(quest.IsShow());
    grid.Open();
    EXPECT_TRUE(quest.Owner().Get<Sprite>()->Owner().IsActive());
}

} // namespace inn
