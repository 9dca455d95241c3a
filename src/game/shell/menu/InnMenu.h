// The buttons that the inn view shows over the inn.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "shell/menu/InnMenuTopLeftSubMenuControl.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "wire/types/Quests.h"

namespace inn {

class QuestInfo;

class InnMenu : public Component {
public:
    Ref<Object> TopLeftSubMenuPositionObj;

    // The sub menu is put away at once.
    void HideAllMenu();

    // --- Mail. Its mark shows while a reward or an unread letter waits.
    Ref<Object> NewMailArrived, NewMailNotiIcon;
    void UpdateNewMailIcon();
    void OnClickMailButton();

    void OnClickEventNoticeButton();

    // --- The list of running quests, which slides in from the right
    Ref<Object> QuestInfoList;
    Ref<Sprite> QuestInfoButton; // an arrow
    Ref<inn::QuestInfo> QuestInfo;
    void OnClickQuestInfoButton();
    void RefreshQuestInfo(); // where it is shown; it is filled anew as it comes

    // --- The ways to the two maps, with a mark where the main quest goes on there
    Ref<Object> ExpeditionSign; // once there are any
    Ref<QuestNotiIconControl> MapMainQuestNoti, ExpeditionMainQuestNoti;
    void OnClickMapSign();
    void OnClickExpeditionSign();

    // --- The advent's two buttons, one for each of its phases
    Ref<Object> AdventPrepare, AdventDungeon;
    Ref<Sprite> AdventPrepareIcon, AdventDungeonIcon;
    Ref<Label> AdventPrepareLabel, AdventDungeonLabel;
    void ShowAdvent(AdventStatus status);
    void OnClickAdventPrepareButton();
    void OnClickAdventDungeonButton();

    void OnCreate() override;
    void OnEnable() override;

private:
    Ref<InnMenuTopLeftSubMenuControl> topLeftSubMenu;
    bool isQuestInfoShown = false;
    Tween questInfoSlide;
};

} // namespace inn
