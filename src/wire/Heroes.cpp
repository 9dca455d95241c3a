/*
 * Lists the records of heroes, parties and training for DESCRIBE; most requests name a hero by its
 * 64-bit instance id.
 */
#include "wire/Heroes.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::SkillInfo);
// The position in EquipmentsPacked is the slot, so removing a missing entry would shift the pieces
// behind it.
DESCRIBE(inn::HeroInfo);
DESCRIBE(inn::AccountMascotInfo);
DESCRIBE(inn::HeroLockInfo);
DESCRIBE(inn::HireNotiCheckInfo);
DESCRIBE(inn::AutoSkillInfo);
// HeroList maps place to hero: 5 to 42 puts hero 42 at place 5.
DESCRIBE(inn::PartyInfo);
DESCRIBE(inn::PartyHeroInfo);
DESCRIBE(inn::PartyRenameRequestInfo);
DESCRIBE(inn::InfinitePartyInfo);
DESCRIBE(inn::InfinitePartyHeroInfo);
DESCRIBE(inn::TrainingRoomStartTrainingRequestInfo);
DESCRIBE(inn::HeroTrainingInfo);
DESCRIBE(inn::TrainingRoomCancelTrainingRequestInfo);
DESCRIBE(inn::TrainingRoomCompleteTrainingRequestInfo);
DESCRIBE(inn::TrainingRoomCompleteTrainingResultInfo);
DESCRIBE(inn::TrainingRoomReinforceRequestInfo);
DESCRIBE(inn::TrainingRoomReinforcePermitInfo);
DESCRIBE(inn::TrainingRoomEvolutionRequestInfo);
// MiscItemInventory has to replace the old list, since merging would keep materials already used
// up.
DESCRIBE(inn::TrainingRoomEvolutionPermitInfo);
DESCRIBE(inn::TrainingRoomSkillEnhanceRequestInfo);
DESCRIBE(inn::TrainingRoomSkillEnhancePermitInfo);
DESCRIBE(inn::HeroTransformRequestInfo);
DESCRIBE(inn::HeroTransformResultInfo);
DESCRIBE(inn::HeroTransformKeyReceiveRequestInfo);
DESCRIBE(inn::HeroTransformKeyReceiveResultInfo);
DESCRIBE(inn::ActiveSkill);
DESCRIBE(inn::PassiveSkill);
DESCRIBE(inn::EvolutionResultInfo);
