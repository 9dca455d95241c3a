// A button of the main menu: a picture, a name and two marks that glow.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Text.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "ui/controls/QuestNotiIconControl.h"

#include <string>

namespace inn {

class MenuButton : public Component {
public:
    Ref<Sprite> BackgroundSprite; // the button, with all that lies on it
    Ref<Sprite> Icon;
    Ref<Label> DisplayNameLabel;
    Ref<QuestNotiIconControl> MainQuestNotiControl; // the main quest goes on here
    Ref<QuestNotiIconControl> NewEventNotiControl;  // something is new, or waits to be collected

    void UpdateMainQuestIcon(bool isShown) { ShowMark(*MainQuestNotiControl, isShown); }

protected:
    void Dress(std::string name, const Text& icon);
    static void ShowMark(QuestNotiIconControl& mark, bool isShown) { isShown ? mark.Show() : mark.Hide(); }
};

} // namespace inn
