#include "guild/joining/GuildForm.h"

#include "app/GameInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "guild/GuildFailures.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(GuildJoinTypeChoice, Component, PublicSprite, PrivateSprite, OnClicked_PublicJoin,
         OnClicked_PrivateJoin);

void GuildJoinTypeChoice::Choose(bool isPrivate) {
    privateJoin = isPrivate;
    PublicSprite->Alpha = isPrivate ? 0 : 1;
    PrivateSprite->Alpha = isPrivate ? 1 : 0;
}

void CheckGuildName(const Text& name, std::function<void()> whenFree) {
    const auto onAnswer = [whenFree = std::move(whenFree)](bool isTaken) {
        if (isTaken)
            UiWinSimpleNotification::CreateA1(ConstString.UI_GuildNameExists);
        else
            whenFree();
    };
    Game().Network().Guild.IsExistGuildName(name, onAnswer, TellGuildFailure);
}

void TellGuildNameIsFree() { UiWinSimpleNotification::CreateA1(ConstString.UI_YouCanUseThatGuildName); }

} // namespace inn
