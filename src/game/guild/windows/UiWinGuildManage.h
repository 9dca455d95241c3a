// The guild window's page of buttons. Those that the player's rank does not allow are grey.
#pragma once

#include "engine/ui/Button.h"
#include "guild/GuildDataManager.h"

namespace inn {

class UiWinGuildManage : public Component {
public:
    Ref<Button> NameButton, DescriptionButton, JoinTypeButton, LogoButton, MembersButton, JoinRequestsButton,
        MailButton, QuitButton, DeleteButton;

    void Initialize(const GuildRecord& guild);
    void OnClicked_NameButton();
    void OnClicked_DescriptionButton();
    void OnClicked_JoinTypeButton();
    void OnClicked_LogoButton();
    void OnClicked_MembersButton();
    void OnClicked_JoinRequestsButton();
    void OnClicked_MailButton();
    void OnClicked_GuildDeleteButton(); // the master closes the guild, anybody else leaves it

private:
    GuildRecord guildInfo;
};

} // namespace inn
