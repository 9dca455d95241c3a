#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "heroes/HeroData.h"
#include "heroes/mascot/UIWinPopupAccountMascotSelection.h"
#include "items/lists/InventoryControllerHero.h"
#include "net/NetworkAPI.h"
#include "tests/game/support/GameFixture.h"

namespace inn {
namespace {

class MascotWindow : public GameFixture {
protected:
    void Open() {
        UIWinPopupAccountMascotSelection::Create([](const HeroData& hero) {
            Game().Network().Account.SetAccountMascot({hero.HeroSpec->SetID, hero.HeroSpec->Grade});
        });
        Settle();
    }
    InventoryControllerHero& Heroes() { return *Top<UIWinPopupAccountMascotSelection>().HeroController; }
    void TapLine(int line) {
        for (const HeroContext& entry : Heroes().IconDataList)
            if (entry->TargetData->HeroSpec->SetID == line)
                return TapOn(*Heroes().FindIcon(entry->TargetData));
    }
    std::vector<int> Ticked() {
        std::vector<int> lines;
        for (const HeroContext& entry : Heroes().IconDataList)
            if (entry->IsChecked)
                lines.push_back(entry->TargetData->HeroSpec->SetID);
        return lines;
    }
};

TEST_F(MascotWindow, PicksOneOfAllLinesEverHired) {
    Seed([](server::Account& account) {
        account.Info.AccountMascotUnlockState.Set(13, {13, HeroGrade::Grade3}); // traded since
        account.Info.AccountMascotUnlockState.Set(999, {999, HeroGrade::Grade1});
    });
    EnterInn();
    Open();
    EXPECT_EQ(Ticked(), std::vector{78});
    Screenshot("mascot");

    TapLine(78);
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Message(), ConstString.UI_TrainingRoom_NoHeroSelected.Value());
    TapAndSettle("OKButton");

    TapLine(54);
    TapLine(13);
    TapAndSettle("ConfirmButton");
    EXPECT_FALSE(TopWindow());

    KillAndStartAgain(); // one side alone knows of the last change
    Settle();
    Open();
    EXPECT_EQ(Ticked(), std::vector{13});
    TapLine(54);
    TapAndSettle("CancelButton");
    EXPECT_EQ(Stored().Info.AccountMascot->SetID, 13);
}

} // namespace
} // namespace inn
