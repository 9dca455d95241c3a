// The notice board: the notices of the events that are running, and below them the chosen one's picture or
// the rewards of its event.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/UiWindow.h"

namespace inn {

struct NoticeSpec;

class UiWinNotice : public UiWindow {
public:
    static bool HasNoticesToShow();
    static void Create(); // not during a tutorial

    Ref<AdvenceListContent> NoticeList, RewardList;
    Ref<Object> PictureArea, RewardArea, Check;
    Ref<PictureWidget> MainTexture, RewardTexture;
    Ref<Label> PictureTitleLabel, CountTitleLabel, HeroMaxLevelCountLabel;

    void Select(const NoticeSpec& notice);
    bool IsSelected(const NoticeSpec& notice) const { return selected == &notice; }

    void Refresh() override;
    void OnCheckBoxClicked();
    void OnConfirmClicked();

private:
    void ShowRewards(const NoticeSpec& notice);

    const NoticeSpec* selected = nullptr;
};

} // namespace inn
