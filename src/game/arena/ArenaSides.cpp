#include "arena/ArenaSides.h"

#include "app/account/PlayerData.h"
#include "arena/battle/ArenaBattleDungeonController.h"
#include "constants/ClientConstants.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/Party.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

using Sides = ArenaPlayerInfoExtension;

ArenaPlayerInfo Sides::PlayerSide(HeroDataSpan heroes, const PartyInfo& party, std::int64_t rank, int score) {
    const AccountData& account = Player().AccountData;
    ArenaPlayerInfo side{.UserID = account.UserID,
                         .Score = score,
                         .Rank = rank,
                         .Mascot = account.AccountMascot,
                         .Party = Empty,
                         .UserName = account.UserName(),
                         .PartyInfo = party};
    for (const auto& hero : heroes)
        side.Party.Add(HeroInfoExtensions::ToHeroInfo(*hero));
    return side;
}

HeroDataList Sides::GetHeroes(const ArenaPlayerInfo& playerInfo) {
    HeroDataManager& roster = *Player().HeroManager;
    const bool isMine = playerInfo.UserID == Player().AccountData.UserID;
    HeroDataList heroes;
    for (const HeroInfo& hero : playerInfo.Party)
        if (hero.InstanceID != 0)
            heroes.push_back(isMine && roster.ContainsId(hero.InstanceID)
                                 ? roster.FindById(hero.InstanceID)
                                 : roster.CreateHeroDataFromHeroInfo(hero, false));
    return heroes;
}

std::shared_ptr<Party> Sides::GetFormation(const ArenaPlayerInfo& playerInfo) {
    const HeroDataList heroes = GetHeroes(playerInfo);
    const PartyInfo& party = *playerInfo.PartyInfo;
    Party::HeroMap places = Empty;
    for (const auto& [cell, id] : party.HeroList) {
        if (const auto hero = std::ranges::find(heroes, id, &HeroData::InstanceID); hero != heroes.end())
            places.Set(cell, *hero);
        else if (id != 0)
            throw std::out_of_range(Format("Failed to find Hero InstanceID : {0}", id));
    }
    return std::make_shared<Party>(party.InstanceID, places, party.FormationSpecIndex, party.UserDefinedName);
}

ArenaPlayerInfo Sides::WithTemporaryIDs(const ArenaPlayerInfo& enemyInfo) {
    const PartyInfo& stored = *enemyInfo.PartyInfo;
    PartyInfo party{ClientConstants::GenerateTempID(), stored.FormationSpecIndex, Empty,
                    stored.UserDefinedName};
    ArenaPlayerInfo enemy = enemyInfo;
    enemy.Party = Empty;
    for (HeroInfo hero : enemyInfo.Party) {
        const auto place = std::ranges::find_if(stored.HeroList, [&](const auto& entry) {
            return entry.second == hero.InstanceID && !party.HeroList.Contains(entry.first);
        });
        if (hero.InstanceID == 0 || place == stored.HeroList.end() ||
            enemy.Party.Count() == ArenaBattleDungeonController::MaxEnemyCount)
            continue;
        hero.InstanceID = ClientConstants::GenerateTempID();
        party.HeroList.Set(place->first, hero.InstanceID);
        enemy.Party.Add(hero);
    }
    enemy.PartyInfo = party;
    return enemy;
}

} // namespace inn
