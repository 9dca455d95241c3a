/*
 * Draws a prize for a reward, and finds a raid boss by way of its stage and that stage's wave
 * group.
 */
#include "data/guild/GuildRaidSpecManager.h"

#include "data/SpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/WaveSpecManager.h"
#include "data/tables/SpecDraws.h"
#include "data/tables/SpecItemStringNullChecker.h"

namespace inn {

const GuildRaidRewardGachaSpec* GuildRaidSpecManager::SelectRandomRewardGacha(int tableIndex) const {
    const auto prizes = PrizesOf(draws, tableIndex);
    return prizes.IsEmpty() ? nullptr : prizes.SelectRandomItem();
}

const GuildRaidDungeonStageSpec& GuildRaidSpecManager::GetBossStageSpec(int index) {
    return Specs().GuildRaidDungeonStageSpec->FindByIndex(index);
}

Text GuildRaidSpecManager::GetBossUniqueName(int index) {
    const auto& waves = Specs().WaveSpec->GetWaveData(GetBossStageSpec(index).WaveGroupName);
    // Only the first wave is searched, and its first name that is not none is taken as the boss.
    // The group must have at least one wave for front().
    for (const Text& name : waves.front().SpawnMonsterNames) {
        if (!SpecItemStringNullChecker::isNone(name))
            return name;
    }
    return {};
}

} // namespace inn
