#include "arena/windows/PlayerCards.h"

#include "app/account/PlayerData.h"
#include "arena/Ladder.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "heroes/parties/PartyDataManager.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "social/PlainText.h"
#include "social/ranking/RankDisplay.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(ArenaLeaderboardItem, RankingRow, OnMascotClicked);
BINDABLE(ArenaPlayerCard, UiWindow, Mascot, IDLabel, PowerLabel, PartyMemberIcons);
BINDABLE(UIWinPopUpArenaUserInfo, ArenaPlayerCard, RankLabel, ScoreLabel);
BINDABLE(UIWinPopUpHonorArenaWinnerInfo, ArenaPlayerCard);
BINDABLE(UiArenaMatchedPlayer, Component, HeroIconList, PlayerNameLabel, RankLabel, PartyPowerLabel);

std::string ArenaTexts::Rank(std::int64_t rank) { return Format(ConstString.UI_Pvp_RankFormat, rank + 1); }

std::string ArenaTexts::Score(int score) {
    return Format("{0:n0}{1}", score, ConstString.UI_HonorArena_ScoreSuffix);
}

std::string ArenaTexts::Power(HeroDataSpan heroes) {
    return BattlePowerTextProcedure::BattlePowerText(PartyPowerProcedure::GetPartyPower(heroes));
}

// --- A party

HeroDataList ArenaParty::HeroesOf(const List<HeroInfo>& party) {
    HeroDataList heroes;
    for (const HeroInfo& hero : party)
        if (!hero.UniqueName.IsEmpty())
            heroes.push_back(Player().HeroManager->CreateHeroDataFromHeroInfo(hero, false));
    return heroes;
}

void ArenaParty::Show(StandardIconDefaultHolders& icons, HeroDataSpan heroes) {
    icons.Clear();
    icons.ShowFirst(heroes.size());
    for (std::size_t place = 0; place < std::min(heroes.size(), icons.Icons().size()); ++place)
        icons.Icons()[place]->UpdateFrom(heroes[place]);
    icons.SetClickHandler(OpenDetails);
}

void ArenaParty::OpenDetails(StandardIconHandler& icon, bool) {
    UIWinPopUpHeroDetail::CreateForArena(icon.TargetHeroData());
}

// --- A ranking's row

void ArenaLeaderboardItem::OnSetItemData(int, ListEntry data) {
    connectedData = data.As<ArenaRankerShortProfile>();
    ShowRanker(connectedData, connectedData.GuildName);
}

void ArenaLeaderboardItem::OnMascotClicked() {
    const bool isHonorArena = connectedData.AchievedSeasonIndex != 0;
    Ladder::Of(isHonorArena).Service().GetPartyInfo(connectedData.UserID, UIWinPopUpArenaUserInfo::Create);
}

// --- Cards

void ArenaPlayerCard::Init(const Text& userName, const Record<AccountMascotInfo>& mascotInfo,
                           const List<HeroInfo>& party) {
    const HeroDataList heroes = ArenaParty::HeroesOf(party);
    IDLabel->Text = PlainText(userName);
    ShowMascot(*Mascot, mascotInfo);
    ArenaParty::Show(*PartyMemberIcons, heroes);
    PowerLabel->Text = ArenaTexts::Power(heroes);
}

Ref<UIWinPopUpArenaUserInfo> UIWinPopUpArenaUserInfo::Create(const ArenaPlayerInfo& userInfo) {
    const auto window = Push<UIWinPopUpArenaUserInfo>("UI2/Window/Arena/WinPopUpArenaUserInfo");
    window->Init(userInfo.UserName, userInfo.Mascot, userInfo.Party);
    window->RankLabel->Text = ArenaTexts::Rank(userInfo.Rank);
    window->ScoreLabel->Text = ArenaTexts::Score(userInfo.Score);
    window->Show();
    return window;
}

Ref<UIWinPopUpHonorArenaWinnerInfo>
UIWinPopUpHonorArenaWinnerInfo::Create(const Text& userName, const Record<AccountMascotInfo>& mascotInfo,
                                       const List<HeroInfo>& party) {
    const auto window =
        Push<UIWinPopUpHonorArenaWinnerInfo>("UI2/Window/HonorArena/WinPopUpHonorArenaWinnerInfo");
    window->Init(userName, mascotInfo, party);
    window->Show();
    return window;
}

void UiArenaMatchedPlayer::UpdateFrom(const ArenaPlayerInfo& playerInfo) {
    const HeroDataList heroes = ArenaParty::HeroesOf(playerInfo.Party);
    PlayerNameLabel->Text = PlainText(playerInfo.UserName);
    RankLabel->Text =
        playerInfo.Rank == NoRank ? ConstString.UI_Pvp_NotApplied.Value() : ArenaTexts::Rank(playerInfo.Rank);
    ArenaParty::Show(*HeroIconList, heroes);
    HeroIconList->SetClickHandler({});
    HeroIconList->SetBedroomBuffPresentationEnabled(false);
    PartyPowerLabel->Text = ArenaTexts::Power(heroes);
}

} // namespace inn
