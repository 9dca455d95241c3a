// Names what a main quest opens. The handler follows its one button, or the back key.
#pragma once

#include "engine/ui/Sprite.h"
#include "ui/dialogs/UiDialog.h"

namespace inn {

struct MainQuestSpec;

class UIWinOpenContentConfirm : public UiDialog {
public:
    // Throws where the quest's row names no such content.
    static Ref<UIWinOpenContentConfirm> Create(const MainQuestSpec& spec, CallbackDelegate handler);

    Ref<Sprite> IconSprite;
    CallbackDelegate OkHandler;

    void OnClicked_OK() { Answer(OkHandler); }
};

} // namespace inn
