// Explains a room or a feature, in a text of the information table that scrolls where it is long.
//
//     UiWinMoreInfo::Create(ConstString.UI_GuildShop, "Shop_Guild");
#pragma once

#include "engine/ui/Label.h"
#include "ui/lists/UiScrollTextBox.h"
#include "ui/windows/UiWindow.h"

#include <string_view>

namespace inn {

struct LevelData;

class UiWinMoreInfo : public UiWindow {
public:
    static Ref<UiWinMoreInfo> Create(std::string_view title, std::string_view infoId);
    static Ref<UiWinMoreInfo> Create(const LevelData& lvData);

    void Init(std::string_view title, std::string_view infoId);

    Ref<Label> TitleLabel;
    Ref<UiScrollTextBox> InfoText;
};

} // namespace inn
