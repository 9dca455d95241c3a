/*
 * Passes one account's user id to all five stores, and gives the agreements a file name without
 * {0}, which all accounts share.
 */
#include "app/files/NewMarkStorage.h"

namespace inn {

void LocalStorageDataManager::Load(std::int64_t userId) {
    NewHeroStroage.Load(userId);
    NewEquipmentStorage.Load(userId);
    NewQuestStorage.Load(userId);
    NewSpecialDungeonStorage.Load(userId);
    ArenaPartySkillDataStorage.Load(userId);
}

PolicyAgreementStorage::PolicyAgreementStorage() : NewMarkStorage("policyagreement.dat") {}

} // namespace inn
