// The form that founds a guild. It keeps what was typed and chosen as long as its window lives.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/TextInput.h"
#include "foundation/Names.h"

namespace inn {

class CheckCost;
class GuildEmblemChoice;
class GuildJoinTypeChoice;

class UiWinCreateGuild : public Component {
public:
    Ref<TextInput> NameInput, DescriptionInput;
    Ref<GuildJoinTypeChoice> JoinType;
    Ref<GuildEmblemChoice> EmblemChoice;
    Ref<CheckCost> GemCost;

    void Initialize();
    void OnClicked_CheckGuildName();
    void OnClicked_Create();

private:
    bool isInitialized = false;
};

} // namespace inn
