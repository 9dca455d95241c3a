// A player who has signed in, before the main scene's windows, with the game's own words in English.
#pragma once

#include "data/texts/ConstStringDataSpecManager.h"
#include "engine/ui/Label.h"
#include "tests/game/app/account/AccountFixture.h"
#include "ui/windows/ExternalInputController.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

class DialogFixture : public AccountFixture {
protected:
    DialogFixture() {
        std::filesystem::copy("content", Content.Path(), std::filesystem::copy_options::recursive);
        specs.ConstStringDataSpecManager = std::make_shared<ConstStringDataSpecManager>("ConstString_Data");
        Instantiate("UI2/MainUi");
        ExternalInputController::Instance->SetEnabled(true);
    }

    UiWindowStack& Stack() const { return *MainUiConnector::Instance->WindowStack; }
    void PressBack() { Type({Key::Back}); }
    std::function<void()> Note(std::string what) {
        return [this, what] { heard += what + " "; };
    }
    std::string TakeHeard() { return std::exchange(heard, {}); }
    // The label that is seen: that of the window on top.
    const std::string& Shown(std::string_view label) const {
        return Stack().Peek()->Owner().Find(label)->Get<Label>()->Text;
    }

private:
    std::string heard;
};

} // namespace inn
