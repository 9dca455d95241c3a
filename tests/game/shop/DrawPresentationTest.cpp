#include "app/GlobalObjectHolder.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/texts/ConstString.h"
#include "heroes/HeroDataManager.h"
#include "shop/gacha/GachaPresentationManager.h"
#include "shop/gacha/GachaResultWindows.h"
#include "tests/game/shop/Reveals.h"
#include "tests/game/support/GameFixture.h"
#include "ui/icons/StandardIconHandler.h"

namespace inn {
namespace {

class DrawPresentation : public GameFixture {
protected:
    static bool IsOpen(const Ref<Sprite>& card) {
        return card->Owner().GetInChildren<StandardIconHandler>() != nullptr;
    }
    static std::shared_ptr<HeroData> Hero(std::string_view name) {
        return HeroDataManager::CreateDummyHeroData(Specs().HeroSpec->FindByName(name), 1);
    }
};

TEST_F(DrawPresentation, TheBookTakesTheScreenAndOnlyTheLastCallerHearsOfItsEnd) {
    EnterInn();
    GachaPresentationManager& book = *SceneObjects().GachaPresentationManager;
    const auto cameras = EnabledCameras();
    std::string heard;
    book.StartOpenBook([&] { heard += "first"; });
    Advance(0.6);
    Screenshot("book-closed");
    book.StartOpenBook([&] { heard += "second"; });
    EXPECT_EQ(EnabledCameras(), std::vector{book.GachaCamera});
    EXPECT_FALSE(IsInReach("MenuItem_Pub"));
    for (const char* picture : {"book-opening", "book-open"}) {
        Advance(0.93);
        Screenshot(picture);
        Type({Key::Back});
        EXPECT_FALSE(TopWindow()) << "a question behind the book";
    }
    EXPECT_EQ(heard, "");
    Advance(1.5);
    EXPECT_EQ(heard, "second");
    EXPECT_EQ(EnabledCameras(), cameras);
    EXPECT_FALSE(SceneObjects().GachaAnimationClickShield->IsActive());
}

TEST_F(DrawPresentation, ARareCardWaitsForAllOthersAndTheBonusComesLast) {
    EnterInn();
    std::vector heroes(11, Hero("11_RedHood_01"));
    heroes[0] = Hero("41_SnowQueen_01");
    const auto cards = UiWinPopUpCashShopHeroGachaResult::Create(heroes, nullptr);
    Advance(4.1);
    EXPECT_TRUE(IsOpen(cards->MultipleResultIcon[9]));
    EXPECT_FALSE(IsOpen(cards->MultipleResultIcon[0]));
    Type({Key::Back});
    AdvanceUntil([&] { return IsOpen(cards->MultipleResultIcon[0]); }, 1.6);
    Advance(1.1);
    Screenshot("cards-rare");
    EXPECT_FALSE(IsOpen(cards->BonusResultIcon));
    EXPECT_FALSE(cards->TutorialEventDone());
    Advance(1);
    EXPECT_TRUE(IsOpen(cards->BonusResultIcon));
    EXPECT_FALSE(IsInReach("AgainButtonObject"));
    Screenshot("cards-heroes");
    TapAndSettle("OKButton");

    // Without a product there is no bonus among items.
    const ItemPtr wheat = Specs().ItemGenSpec->GenerateItemFromIndex(7001);
    UiWinPopUpCashShopEquipGachaResult::Present({wheat, wheat});
    AdvanceUntil([this] { return IsRevealed(TopWindow()); });
    EXPECT_EQ(Top<CardRevealWindow>().TitleLabel->Text, ConstString.UI_Gacha_NewItem);
    EXPECT_TRUE(IsOpen(Top<CardRevealWindow>().MultipleResultIcon[1]));
    EXPECT_FALSE(IsOpen(Top<CardRevealWindow>().BonusResultIcon));
}

} // namespace
} // namespace inn
