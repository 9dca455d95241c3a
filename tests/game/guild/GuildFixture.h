// The ways through a guild's windows and into the fight against its boss, by touch.
#pragma once

#include "app/GlobalObjectHolder.h"
#include "engine/ui/TextInput.h"
#include "guild/GuildDataManager.h"
#include "guild/GuildWork.h"
#include "guild/raid/UiWinGuildRaid.h"
#include "guild/raid/battle/GuildRaidDungeonController.h"
#include "items/lists/HeroPicker.h"
#include "server/guilds/Exploration.h"
#include "tests/game/dungeons/ReserveFixture.h"
#include "world/actors/HeroActor.h"

namespace inn {

// Gathers the taps, waits and lookups that guild tests share. Construction moves the clock past
// the current raid season, so tests begin early in a new one. OpenRaid leads to the raid window,
// AwaitFight waits until the boss is in battle, FallTogether ends the fight for the party, and
// AwaitWindow waits for what opens next.
class GuildFixture : public ReserveFixture {
protected:
    GuildFixture() { PassTo(server::raidCalendar.Current().End.AddHours(1)); } // a whole season lies ahead

    // Takes a point in time, not a span: the clock moves by what separates it from now.
    void PassTo(UTCDateTime time) { Clock().Advance((time - UTCDateTime::Now()).TotalSeconds()); }
    void Taps(std::initializer_list<const char*> names) {
        for (const char* const name : names)
            TapAndSettle(name);
    }
    void Write(const char* field, std::string_view text) {
        Tap(field);
        Find<TextInput>(field).Value.clear();
        Type({}, text);
        Find<TextInput>(field).Leave();
    }

    // --- The guild
    static const GuildInfo& Own() { return *Player().GuildDataManager->Info(); }
    void OpenGuild() { TapOn(Find("MenuCategory_Guild")); }
    void TapHero(int place) {
        InventoryControllerHero& list = *Find<HeroPicker>("Picker").Candidates;
        // The place counts in the picker's data; the icon is then looked up by that entry's hero.
        TapOn(list.FindIcon(list.IconDataList[place]->TargetData)->Owner());
    }
    static int CountAt(GuildWork work) {
        return static_cast<int>(std::ranges::count_if(Player().HeroManager->AllHiredHeroes,
                                                      [&](const auto& hero) { return work.Holds(*hero); }));
    }

    // --- The raid
    static GuildRaidDungeonController& Raid() { return *SceneObjects().GuildRaidDungeonBehaviourHandler; }
    static HeroData& Boss() { return *Raid().AllEnemyList().at(0)->HeroData; }
    void OpenRaid() {
        SwipeToTheMap();
        TapAndSettle("GuildRaidButton");
        PlayUntil([&] { return TopWindow() && As<UiWinGuildRaid>(*TopWindow()); });
        Settle();
    }
    void AwaitFight() {
        PlayUntil([] {
            // The order matters: Boss() takes the first enemy, so the stage and a filled list have
            // to be checked before it.
            return Raid().stage && !Raid().AllEnemyList().empty() && Boss().Actor->Status.IsInBattle();
        });
    }
    void AwaitWindow() {
        PlayUntil([&] { return static_cast<bool>(TopWindow()); });
        Settle();
        Advance(0.3);
    }
    void FallTogether() {
        // Those who fell earlier in the fight are passed over.
        for (const Ref<HeroActor>& hero : StageData::Actors(Raid().AllFriendList()))
            if (hero->AmIAlive)
                Strike(hero);
    }
};

} // namespace inn
