// The pages that list guilds: the ranking, the search, and the player's own requests.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/TextInput.h"
#include "guild/GuildDataManager.h"
#include "ui/lists/BaseListItem.h"

namespace inn {

class AdvenceListContent;
class GuildIconHandler;

class UiGuildListItem : public BaseListItem {
public:
    struct Data {
        bool IsJoinAreaActivated = false;
        Record<GuildShortInfo> Info; // shared with the list, which so learns of a request
    };

    Ref<GuildIconHandler> Emblem, Flag;
    Ref<Label> RankLabel, NameLabel, MasterNameLabel, MemberCountLabel, PointLabel, DescriptionLabel;
    Ref<Object> JoinArea, JoinButton, JoinCancelButton, ContactArea;
    Ref<Label> JoinTypeLabel, JoinButtonLabel;

    void Init(const Data& shown);
    void OnSetItemData(int, ListEntry entry) override { Init(entry.As<Data>()); }
    void OnClicked_GuildJoinButton();
    void OnClicked_GuildJoinCancelButton();
    void OnClicked_ContactButton();

private:
    std::function<void()> JoinRequestSetter(bool isRequested);

    Data data;
};

class GuildListPage : public Component {
public:
    Ref<AdvenceListContent> GuildList;
    Ref<Label> EmptyLabel;

    void CloseTab() { ShowGuilds({}, false, true, {}); }

protected:
    void ShowGuilds(const List<GuildShortInfo>& guilds, bool canJoin, bool resetScroll,
                    std::string_view whenEmpty);
};

class UiWinGuildRanking : public GuildListPage {
public:
    Ref<UiGuildListItem> MyGuildItem;

    void Initialize(const GuildRecord& own); // without one, the guilds can be joined
};

class UiWinSearchGuild : public GuildListPage {
public:
    Ref<TextInput> GuildNameInput;
    Ref<UiGuildListItem> SearchedGuildItem; // the list below makes room for it

    void Initialize();
    void OnClickRefresh();
    void OnClickSearch();
};

class UiWinGuildJoinManage : public GuildListPage {
public:
    void Initialize();
};

} // namespace inn
