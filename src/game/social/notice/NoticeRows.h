// The rows of the notice board: a notice, and a reward of its event.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "ui/lists/BaseListItem.h"

#include <string>

namespace inn {

struct EventRewardSpec;
struct NoticeSpec;

class UiWinNoticeItem : public BaseListItem {
public:
    struct Data {
        const NoticeSpec* Spec = nullptr; // none in a row that only fills the board
    };
    static std::string TitleOf(const NoticeSpec& notice); // its event's name, where that has one

    Ref<Sprite> TitleSprite, DecoSprite;
    Ref<PictureWidget> DecoTexture;
    Ref<Label> NameLabel, RemainTimeLabel;

    void OnSetItemData(int index, ListEntry data) override;
    void ShowSelection(); // as the window has it
    void OnClicked();

private:
    const NoticeSpec* notice = nullptr;
};

class UiWinNoticeEventItem : public BaseListItem {
public:
    struct Data {
        const EventRewardSpec* RewardSpec = nullptr;
    };
    static bool IsEarned(const EventRewardSpec& reward);

    Ref<Sprite> RewardSprite;
    Ref<PictureWidget> RewardPicture;
    Ref<Label> ConditionLabel, AmountLabel;
    Ref<Object> CompleteMark;

    void OnSetItemData(int index, ListEntry data) override;

private:
    void ShowPicture(const EventRewardSpec& reward);
};

} // namespace inn
