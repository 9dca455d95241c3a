// The quests that come before an advent, one at a time: its story, what it asks for and what it brings. It
// follows AdventQuestDataManager, which starts and completes them.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class AdventQuestAchievementControl;
class AdventRemainTimeControl;
class StandardIconDefaultHolders;
struct AdventQuestSpec;

class UiWinPopUpAdventPrepare : public UiWindow {
public:
    static Ref<UiWinPopUpAdventPrepare> Create(); // outside the time to prepare, only a notice

    Ref<Label> MainTitleLabel, EpisodeTitleLabel, EpisodeStoryLabel, ClearConditionLabel;
    Ref<Sprite> DungeonSprite;
    Ref<AdventRemainTimeControl> AdventTimeController;
    Ref<AdventQuestAchievementControl> AdventProgressController;
    Ref<StandardIconDefaultHolders> Materials, Rewards;
    Ref<Object> StartButton, RewardButton, LinkButton;

    void OnClickStartButton();
    void OnClickRewardButton();
    void OnClickLinkButton(); // to where its deed can be done

private:
    void Init();
    void UpdateMaterials() const;
    void UpdateRewards() const;
    void UpdateButtonStatus() const;

    const AdventQuestSpec* currentSpec = nullptr;
};

} // namespace inn
