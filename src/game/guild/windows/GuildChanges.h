// The popups in which the master changes the guild. Once the server has agreed they change the shared record,
// and close with their notice.
#pragma once

#include "engine/ui/TextInput.h"
#include "guild/GuildDataManager.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class CheckCost;
class GuildEmblemChoice;
class GuildJoinTypeChoice;

// Common ground of the popups that change the guild. A derived window opens through PushFor and,
// for a change without cost, confirms by editing the result of Unchanged and passing it to Modify.
class GuildChangeWindow : public UiWindow {
protected:
    // Defined in the source file, so only windows implemented there can use it.
    template <class Window>
    static Ref<Window> PushFor(const GuildRecord& guild, std::string_view templatePath);
    // Holds the guild's present values, so a popup that replaces one field sends the others as
    // they were.
    CreateGuildRequestInfo Unchanged() const;
    void Modify(const CreateGuildRequestInfo& request, const Text& success);

    // Set by PushFor; Unchanged and Modify dereference it and need it filled.
    GuildRecord info;
};

class UiWinPopUpChangeGuildName : public GuildChangeWindow {
public:
    static void Create(const GuildRecord& guild);

    Ref<TextInput> NameInput;
    Ref<Label> BlockDescriptionLabel;
    Ref<CheckCost> GemCost;

    void OnClicked_CheckGuildName();
    void OnClicked_Confirm();

private:
    void CheckName(std::function<void()> whenFree);
    // Takes the checked name as an argument and does not read the input again.
    void Send(const Text& name);
};

class UiWinPopUpChangeGuildDescription : public GuildChangeWindow {
public:
    static void Create(const GuildRecord& guild);

    Ref<TextInput> DescriptionInput;

    void OnClicked_Confirm();
};

class UiWinPopUpChangeGuildJoinType : public GuildChangeWindow {
public:
    static void Create(const GuildRecord& guild);

    Ref<GuildJoinTypeChoice> JoinType;

    void OnClicked_Confirm();
};

class UiWinPopUpChangeGuildLogo : public GuildChangeWindow {
public:
    static void Create(const GuildRecord& guild);

    Ref<GuildEmblemChoice> EmblemChoice;

    void OnClicked_Confirm();
};

} // namespace inn
