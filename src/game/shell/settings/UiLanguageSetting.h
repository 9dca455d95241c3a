// One button for each language that the game is told in.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"

#include <vector>

namespace inn {

class UiLanguageSetting : public Component {
public:
    std::vector<Ref<Sprite>> LanguageSprites; // by LanguageType; some may be missing

    void Init();

    void OnButtonClicked_English() { LanguageButtonClicked(LanguageType::English); }
    void OnButtonClicked_Korean() { LanguageButtonClicked(LanguageType::Korean); }
    void OnButtonClicked_Chinese(); // only tells that the game does not speak it
    void OnButtonClicked_Indonesian() { LanguageButtonClicked(LanguageType::Indonesian); }

    // --- Not used by the game yet
    void OnButtonClicked_Japanese() { LanguageButtonClicked(LanguageType::Japanese); }
    void OnButtonClicked_Spanish() { LanguageButtonClicked(LanguageType::Spanish); }
    void OnButtonClicked_Portuguese() { LanguageButtonClicked(LanguageType::Portuguese); }

private:
    void LanguageButtonClicked(LanguageType languageType);
};

} // namespace inn
