#include "arena/honor/HallOfFame.h"

#include "app/GameInstance.h"
#include "app/Telling.h"
#include "arena/windows/PlayerCards.h"
#include "data/formulas/HonorSeasons.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "net/NetworkAPI.h"
#include "social/PlainText.h"
#include "social/ranking/RankDisplay.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(HallOfFameListItem, BaseListItem, SeasonIndexLabel, UserNameLabel, ScoreLabel, Mascot,
         OnMascotClicked);
BINDABLE(UIWinPopUpHonorArenaHallOfFame, UiWindow, TitleLabel, EmptyLabel, RecordList);
BINDABLE(SuperGrandSlammerPartyListItem, BaseListItem, GradeDescLabel, PowerLabel, Icons);
BINDABLE(UIWinPopUpHonorArenaSuperGrandSlammerInfo, UiWindow, Mascot, IDLabel, PartyList,
         OnMoreInfoButtonClicked);
BINDABLE(UIWinPopUpHonorArenaSuperGrandSlamHelp, UiWindow);

using SlammerInfo = UIWinPopUpHonorArenaSuperGrandSlammerInfo;

// --- A winner

void HonorWinners::Show(const ArenaRankerShortProfile& winner, PictureWidget& face, Label& name,
                        std::string_view nobody) {
    ShowMascot(face, winner.UserID != 0 ? winner.Mascot : Record<AccountMascotInfo>());
    name.Text = winner.UserID != 0 ? PlainText(winner.UserName) : std::string(nobody);
}

std::string HonorWinners::SeasonText(const ArenaRankerShortProfile& winner) {
    return Format(ConstString.UI_HonorArena_SeasonIndexFomat,
                  HonorSeason::CycleOf(winner.AchievedSeasonIndex));
}

void HonorWinners::AskForParty(int seasonIndex,
                               std::function<void(const HonorArenaRankerPartyInfo&)> answered) {
    Game().Network().HonorArena.GetHonorArenaRankerPartyInfo(
        seasonIndex, std::move(answered),
        Telling({{ServerFailureType::CouchbaseReadFailed, ConstString.UI_AccountDeletedUser}}));
}

void HonorWinners::OpenParty(const ArenaRankerShortProfile& winner) {
    if (winner.UserID != 0)
        AskForParty(winner.AchievedSeasonIndex, [winner](const HonorArenaRankerPartyInfo& answer) {
            UIWinPopUpHonorArenaWinnerInfo::Create(winner.UserName, winner.Mascot, answer.Party);
        });
}

// --- Those of a grade

Ref<UIWinPopUpHonorArenaHallOfFame>
UIWinPopUpHonorArenaHallOfFame::Create(HeroGrade grade, const HonorArenaRankerListInfo& info) {
    List<ArenaRankerShortProfile> winners = info.RankerList.Copy();
    std::ranges::reverse(winners.Edit());
    const auto window =
        Push<UIWinPopUpHonorArenaHallOfFame>("UI2/Window/HonorArena/HallOfFame/WinPopUpHonorArenaHallOfFame");
    window->TitleLabel->Text =
        Format(ConstString.UI_HonorArena_HallOfFameTitleFormat, static_cast<int>(grade) + 1);
    window->EmptyLabel->Owner().SetActive(winners.IsEmpty());
    window->RecordList->SetData(winners, true);
    window->Show();
    return window;
}

void HallOfFameListItem::OnSetItemData(int, ListEntry data) {
    connectedData = data.As<ArenaRankerShortProfile>();
    SeasonIndexLabel->Text = HonorWinners::SeasonText(connectedData);
    HonorWinners::Show(connectedData, *Mascot, *UserNameLabel, ConstString.UI_HonorArena_Preview_WinnerEmpty);
    ScoreLabel->Text = connectedData.UserID != 0 ? ArenaTexts::Score(connectedData.Score) : "";
}

// --- The winner of all five

Ref<SlammerInfo> SlammerInfo::Create(const Text& userName, const Record<AccountMascotInfo>& mascotInfo,
                                     const HonorArenaSuperGrandSlamRankerParyInfo& partyInfo) {
    using Data = SuperGrandSlammerPartyListItem::Data;
    List<Data> parties = Empty;
    for (const auto& [grade, party] : partyInfo.PartyRecords)
        parties.Add({grade, party});
    std::ranges::sort(parties.Edit(), {}, &Data::Grade);

    const auto window =
        Push<SlammerInfo>("UI2/Window/HonorArena/SuperGrandSlamInfo/WinPopUpHonorArenaSuperGrandSlammerInfo");
    window->IDLabel->Text = PlainText(userName);
    ShowMascot(*window->Mascot, mascotInfo);
    window->PartyList->SetData(parties, true);
    window->Show();
    return window;
}

void SlammerInfo::OnMoreInfoButtonClicked() { UIWinPopUpHonorArenaSuperGrandSlamHelp::Create(); }

void SuperGrandSlammerPartyListItem::OnSetItemData(int, ListEntry data) {
    const Data& won = data.As<Data>();
    const HeroDataList heroes = ArenaParty::HeroesOf(won.Party);
    GradeDescLabel->Text =
        Format(ConstString.UI_HonorArena_SuperGrandSlamParyDescLabelFormat, static_cast<int>(won.Grade) + 1);
    ArenaParty::Show(*Icons, heroes);
    PowerLabel->Text = ArenaTexts::Power(heroes);
}

Ref<UIWinPopUpHonorArenaSuperGrandSlamHelp> UIWinPopUpHonorArenaSuperGrandSlamHelp::Create() {
    const auto window = Push<UIWinPopUpHonorArenaSuperGrandSlamHelp>(
        "UI2/Window/HonorArena/SuperGrandSlamInfo/WinPopUpHonorArenaSuperGrandSlamHelp");
    window->Show();
    return window;
}

} // namespace inn
