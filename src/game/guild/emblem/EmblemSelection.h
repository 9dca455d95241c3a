// Choosing a guild's emblem and flag. The two popups change their target only when they are confirmed. Where
// it shows something unknown, they begin with their first entry.
#pragma once

#include "guild/emblem/GuildIconHandler.h"
#include "items/lists/InventoryIconContext.h"
#include "ui/windows/UiWindow.h"

#include <functional>
#include <vector>

namespace inn {

class AdvenceListContent;

// Pictures in rows of five, of which one is chosen.
class PictureChoiceList : public Component {
public:
    Ref<AdvenceListContent> ListContents;
    std::vector<PictureContext> IconDataList;
    InventoryIconContextDelegate<std::string> Clicked; // after the choice has moved there

    void Choose(int index);
    int ChosenIndex() const { return chosen; }
    void Clear();

protected:
    void Fill(const std::vector<std::string>& names);

private:
    void OnClicked(const PictureContext& context, bool isLongPress);

    int chosen = 0;
};

class InventoryControllerGuildLogo : public PictureChoiceList {
public:
    void CreateListContents(bool isBackground);
};

class InventoryControllerCountryFlag : public PictureChoiceList {
public:
    void CreateListContents();
};

class UiWinPopUpSelectGuildLogo : public UiWindow {
public:
    static Ref<UiWinPopUpSelectGuildLogo> Create(GuildIconHandler& target,
                                                 std::function<void()> callback = {});

    Ref<GuildIconHandler> Preview;
    Ref<InventoryControllerGuildLogo> BackgroundList, ForegroundList;

    void OnClicked_Confirm();

private:
    void ShowPreview();

    Ref<GuildIconHandler> target;
    std::function<void()> callback;
};

class UiWinPopUpSelectGuildFlag : public UiWindow {
public:
    static Ref<UiWinPopUpSelectGuildFlag> Create(GuildIconHandler& target,
                                                 std::function<void()> callback = {});

    Ref<InventoryControllerCountryFlag> FlagList;

    void OnClicked_Confirm();

private:
    Ref<GuildIconHandler> target;
    std::function<void()> callback;
};

// The two previews of a form, each with the button that changes it: UI2/Window/Guild/EmblemChoice.
class GuildEmblemChoice : public Component {
public:
    Ref<GuildIconHandler> LogoPreview, FlagPreview;

    void Show(int logoID, const Text& countryCode);
    void OnClicked_SelectGuildLogo() { UiWinPopUpSelectGuildLogo::Create(*LogoPreview); }
    void OnClicked_SelectGuildFlag() { UiWinPopUpSelectGuildFlag::Create(*FlagPreview); }
};

} // namespace inn
