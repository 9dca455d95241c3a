// The player's invitation code, to be passed on, and the field for that of whoever has invited the player.
// Only one can ever be entered.
#pragma once

#include "engine/ui/TextInput.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class UIFriendRecommendItem;

class UIFriendRecommend : public UiWindow {
public:
    static Ref<UIFriendRecommend> Create();

    Ref<Label> SubTitleLabel, MyCodeLabel, AlreadyCodeInputLabel;
    Ref<Object> CodeInputArea;
    Ref<TextInput> TargetCodeInput;
    Ref<UIFriendRecommendItem> SearchingFriendInfo; // inactive until a code is found

    void Init();
    void OnCopyCodeButtonClicked();
    void OnSearchButtonClicked();
};

} // namespace inn
