// The rows of the quest window: how far a mission or an achievement has come, and the button for its reward.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "ui/lists/BaseListItem.h"

#include <functional>

namespace inn {

struct QuestSpec;

class UiWinMissionItem : public BaseListItem {
public:
    struct Data {
        const QuestSpec* Spec = nullptr;
        int CurrentValue = 0;
        bool AlreadyCleared = false;         // and rewarded
        std::function<void()> RefreshAction; // fills its list anew

        bool CanBeCollected() const;
    };
    static bool SortComparer(const Data& a, const Data& b);

    Ref<Label> MissionTitle, MissionText;
    Ref<Sprite> RewardTypeSprite;
    Ref<Label> RewardValueLabel;
    Ref<engine::ProgressBar> ProgressBar;
    Ref<Label> ProgressLabel;
    Ref<Sprite> RewardButtonSprite;
    Ref<Object> CompletedArea;
    OptionalRef<Object> ReceivedFader;
    Data ConnectedData;

    void OnSetItemData(int index, ListEntry data) override;
    void OnButtonClicked_ReceiveReward();

protected:
    virtual void ShowTask();
    void ShowProgress(int value, int goal);
};

class UiWinAchievementItem : public UiWinMissionItem {
public:
    Ref<Sprite> AchievementLevelIcon;
    Ref<Label> Score;
    Ref<PictureWidget> ItemIconTexture;

private:
    void ShowTask() override;
    void ShowStageToClear(const std::string& format);
};

} // namespace inn
