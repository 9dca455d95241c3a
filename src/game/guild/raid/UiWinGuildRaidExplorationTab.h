// The raid window's page of the exploration: UI2/Window/Guild/Raid/ExplorationTab. It shows the areas to
// choose from, the one that is being explored, or the one whose boss has been summoned.
#pragma once

#include "data/guild/GuildRaidSpecs.h"
#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "ui/lists/BaseListItem.h"
#include "wire/Guild.h"

#include <vector>

namespace inn {

class AdvenceListContent;
class SeasonCountdown;

class UiWinGuildRaidExplorationTab : public Component {
public:
    Ref<SeasonCountdown> RemainTimeLabel;
    Ref<Object> ExploreReadyArea, ExploringArea, SummonedArea;
    Ref<AdvenceListContent> ExplorationAreaList, GuildMemberLeaderboardList;
    Ref<PictureWidget> AreaTexture;
    // Its length sets how many of the player's heroes the page can show.
    std::vector<Ref<PictureWidget>> HeroIconTextures;
    Ref<Label> CurrentAreaInfoLabel, ExploreRemainTimeLabel, ExplorationProgressLabel, NoMemberLabel,
        GuildGemCost;
    Ref<ProgressBar> ExplorationProgressBar;
    Ref<Sprite> AccelerateButton, HeroSupportButton, BossSummonButton, RetryExploreButton;

    void Refresh();
    void OnClicked_AreaInfoButton();
    void OnClicked_RewardListButton();
    void OnClicked_RetryExploreButton();
    void OnClicked_AccelerateButton();
    void OnClicked_HeroSupportButton();
    void OnClicked_BossSummonButton();

private:
    void Show(const GuildRaidExplorationInfo& answer);
    void ShowAreas();
    void ShowExploration();
    void ShowButtons();
    void SetHeroTextures();
    void ReleaseStrayHeroes() const;
    // Needs an exact match: 1000 of 1000 points is complete, 999 is not. Without an area it is
    // false, so spec is never dereferenced when null.
    bool IsComplete() const { return spec && info.CurrentPoint == spec->CompletePoint; }
    // Guards both sending heroes and hurrying. It implies that spec isn't null, which
    // OnClicked_HeroSupportButton() relies on.
    bool CanHeroSupport() const { return spec && !info.IsBossSummoned && !IsComplete(); }
    bool CanBossSummon() const;

    // Belongs together with spec: Refresh() clears both and Show() sets both, so the two describe
    // the same answer.
    GuildRaidExplorationInfo info;
    const GuildExplorationSpec* spec = nullptr; // none while no area is chosen
};

// One area in the list shown while none is chosen. Each member can open its details, but only the
// guild's master can start it.
class GuildRaidExplorationAreaListItem : public BaseListItem {
public:
    struct Data {
        const GuildExplorationSpec* Spec = nullptr;
        bool AmIGuildMaster = false;
        // The page that holds the list, kept so that it can be refreshed once the server has
        // started the exploration.
        Ref<UiWinGuildRaidExplorationTab> Tab;
    };

    Ref<Label> AreaNameLabel;
    Ref<Sprite> ExploreButtonSprite;

    void OnSetItemData(int, ListEntry entry) override;
    void OnClicked_InfoButton();
    void OnClicked_ExploreButton();

private:
    // The default has null pointers, so OnSetItemData() must run before either button is used.
    Data data;
};

} // namespace inn
