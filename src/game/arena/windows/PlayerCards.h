// Where the arenas show a player with the party: in a ranking, on a card, and as a fight begins.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "heroes/HeroLists.h"
#include "social/ranking/RankingRow.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"
#include "wire/Arena.h"

namespace inn {

class RankPlace;
class StandardIconDefaultHolders;
class StandardIconHandler;

namespace ArenaTexts {
std::string Rank(std::int64_t rank); // from 0
std::string Score(int score);
std::string Power(HeroDataSpan heroes);
} // namespace ArenaTexts

namespace ArenaParty {
HeroDataList HeroesOf(const List<HeroInfo>& party); // made for the occasion, also the player's own
// As many as there are icons; the others stay empty. A tap on one opens its details.
void Show(StandardIconDefaultHolders& icons, HeroDataSpan heroes);
void OpenDetails(StandardIconHandler& icon, bool isLongPress);
} // namespace ArenaParty

// Its element is an ArenaRankerShortProfile.
class ArenaLeaderboardItem : public RankingRow {
public:
    void OnSetItemData(int index, ListEntry data) override;
    void OnMascotClicked();

private:
    ArenaRankerShortProfile connectedData;
};

// A name and a face above a party: UI2/Window/Arena/PlayerCard.
class ArenaPlayerCard : public UiWindow {
public:
    Ref<PictureWidget> Mascot;
    Ref<Label> IDLabel, PowerLabel;
    Ref<StandardIconDefaultHolders> PartyMemberIcons;

protected:
    void Init(const Text& userName, const Record<AccountMascotInfo>& mascotInfo, const List<HeroInfo>& party);
};

class UIWinPopUpArenaUserInfo : public ArenaPlayerCard {
public:
    static Ref<UIWinPopUpArenaUserInfo> Create(const ArenaPlayerInfo& userInfo);

    Ref<Label> RankLabel, ScoreLabel;
};

class UIWinPopUpHonorArenaWinnerInfo : public ArenaPlayerCard {
public:
    static Ref<UIWinPopUpHonorArenaWinnerInfo>
    Create(const Text& userName, const Record<AccountMascotInfo>& mascotInfo, const List<HeroInfo>& party);
};

// One side, as it is introduced before a fight.
class UiArenaMatchedPlayer : public Component {
public:
    Ref<StandardIconDefaultHolders> HeroIconList;
    Ref<Label> PlayerNameLabel, RankLabel, PartyPowerLabel;

    void UpdateFrom(const ArenaPlayerInfo& playerInfo);
};

} // namespace inn
