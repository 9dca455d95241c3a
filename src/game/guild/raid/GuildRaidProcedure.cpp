#include "guild/raid/GuildRaidProcedure.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "guild/GuildWork.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "wire/AccountInfo.h"

namespace inn {

void GuildRaidDataManager::LoadFromServer(const AccountInfo& account) {
    ExplorationWork.Mark(GuildWork::Find(account.GuildExplorationStatus));
}

void GuildRaidProcedure::ReleaseAllExploringHeroes() {
    for (const auto& hero : Player().HeroManager->AllHiredHeroes)
        if (hero->ActionType.IsActionType(ExplorationWork.Flag))
            ExplorationWork.Release(*hero);
}

GuildRaidBoss GuildRaidBoss::OfStage(int stageIndex) {
    const HeroSpec& spec = Specs().HeroSpec->FindByName(GuildRaidSpecManager::GetBossUniqueName(stageIndex));
    return {spec, GuildRaidSpecManager::GetBossStageSpec(stageIndex).StageLevel + spec.LevelMod};
}

std::string GuildRaidBoss::Name() const { return Specs().HeroNameLangSpec->FindByName(Spec.UiNameId); }

std::shared_ptr<HeroData> GuildRaidBoss::MakeForDisplay() const {
    return HeroDataManager::CreateDummyHeroData(Spec, Level);
}

} // namespace inn
