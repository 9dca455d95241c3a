// The raid window's page of the boss: its life, who has hit it, and the way into the fight.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "wire/Guild.h"

#include <optional>

namespace inn {

class AdvenceListContent;
class HeroData;
class SeasonCountdown;
class StandardIconDefaultHolder;

class UiWinGuildRaidBossEliminateTab : public Component {
public:
    Ref<SeasonCountdown> RemainTimeLabel;
    Ref<Object> BossExistArea, EliminatedArea, NoBossLabel, NoMemberLabel;
    Ref<PictureWidget> BossTexture;
    Ref<StandardIconDefaultHolder> BossIcon;
    Ref<ProgressBar> BossHPBar;
    Ref<Label> BossHPBarLabel, CurrentBossLabel, EnterCountLabel;
    Ref<AdvenceListContent> GuildMemberLeaderboardList;
    Ref<Sprite> EnterButtonSprite;

    void Refresh();
    void OnClicked_BossInfoButton();
    void OnClicked_GuildRankingButton();
    void OnClicked_RewardListButton();
    void OnClicked_EnterCountRefreshButton();
    void OnClicked_EnterBattleButton();

private:
    void Show(const GuildRaidBossInfo& answer);
    void ShowBoss();
    void SelectParty();
    bool CanFight() const { return bossData && currentHP > 0; }

    std::optional<GuildRaidBossInfo> info; // none before the first answer
    std::shared_ptr<HeroData> bossData;    // none without a boss, and while the server is asked
    std::int64_t currentHP = 0;
};

} // namespace inn
