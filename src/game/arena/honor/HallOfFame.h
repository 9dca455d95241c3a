// Those who have won a season of the honor arena, grade by grade, and the parties with which one of them has
// won all five.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"
#include "wire/Arena.h"

#include <functional>

namespace inn {

class AdvenceListContent;
class StandardIconDefaultHolders;

// A winner whose user id is 0 is nobody.
namespace HonorWinners {
void Show(const ArenaRankerShortProfile& winner, PictureWidget& face, Label& name, std::string_view nobody);
std::string SeasonText(const ArenaRankerShortProfile& winner);
// Where the winner's account is gone, a notice says so instead.
void AskForParty(int seasonIndex, std::function<void(const HonorArenaRankerPartyInfo&)> answered);
void OpenParty(const ArenaRankerShortProfile& winner);
} // namespace HonorWinners

// Its element is an ArenaRankerShortProfile.
class HallOfFameListItem : public BaseListItem {
public:
    Ref<Label> SeasonIndexLabel, UserNameLabel, ScoreLabel;
    Ref<PictureWidget> Mascot;

    void OnSetItemData(int index, ListEntry data) override;
    void OnMascotClicked() { HonorWinners::OpenParty(connectedData); }

private:
    ArenaRankerShortProfile connectedData;
};

// The latest first.
class UIWinPopUpHonorArenaHallOfFame : public UiWindow {
public:
    static Ref<UIWinPopUpHonorArenaHallOfFame> Create(HeroGrade grade, const HonorArenaRankerListInfo& info);

    Ref<Label> TitleLabel, EmptyLabel;
    Ref<AdvenceListContent> RecordList;
};

class SuperGrandSlammerPartyListItem : public BaseListItem {
public:
    struct Data {
        HeroGrade Grade{};
        List<HeroInfo> Party;
    };

    Ref<Label> GradeDescLabel, PowerLabel;
    Ref<StandardIconDefaultHolders> Icons;

    void OnSetItemData(int index, ListEntry data) override;
};

class UIWinPopUpHonorArenaSuperGrandSlammerInfo : public UiWindow {
public:
    static Ref<UIWinPopUpHonorArenaSuperGrandSlammerInfo>
    Create(const Text& userName, const Record<AccountMascotInfo>& mascotInfo,
           const HonorArenaSuperGrandSlamRankerParyInfo& partyInfo);

    Ref<PictureWidget> Mascot;
    Ref<Label> IDLabel;
    Ref<AdvenceListContent> PartyList;

    void OnMoreInfoButtonClicked();
};

class UIWinPopUpHonorArenaSuperGrandSlamHelp : public UiWindow {
public:
    static Ref<UIWinPopUpHonorArenaSuperGrandSlamHelp> Create();
};

} // namespace inn
