// Lets the player choose the heroes for a floor or for the raid's exploration, in place of those who are at
// that work now. Templates build on UI2/Window/Guild/GuildHeroSelection.
//
// While it is open those heroes count as idle, so that they can be kept or dropped. However it closes, they
// are marked again, unless the server has accepted a new choice.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "guild/GuildWork.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Battle.h"

#include <functional>

namespace inn {

class HeroPicker;

class GuildHeroSelectionWindow : public UiWindow {
public:
    Ref<HeroPicker> Picker;
    Ref<ProgressBar> CurrentProgressBar;
    Ref<Label> ProgressBarLabel;
    Ref<Sprite> ConfirmButton;

    void OnClicked_ConfirmButton();
    void OnClicked_CancelButton() { Hide(); }
    void OnClosingEvent() override { SetHeroActionType(); }
    void OnDestroy() override { SetHeroActionType(); } // the stack may drop it without closing it

protected:
    void Begin(GuildWork work, const List<HeroInfo>& atWork, ParamType shownMastery);
    const GuildWork::Heroes& Selected() const;

    virtual void ShowEstimate() = 0;
    virtual void Send(const List<std::int64_t>& heroIds, std::function<void()> onAccepted) = 0;

private:
    void ShowConfirmButton(); // grey while nobody would come or go
    void ClearHeroActionType(const List<HeroInfo>& atWork);
    void SetHeroActionType();

    GuildWork work{};
    GuildWork::Heroes released; // until they are marked again
};

} // namespace inn
