// Heroes, the parties they make, and their training.
#pragma once

#include "net/Operation.h"
#include "wire/Records.h"

namespace inn::services {

// Offers the calls that change heroes, group them into parties and train them. Most are plain
// operations that send one record and hand back one answer, but both party services also have a
// Remove method that takes a bare id. Nothing is cached here, so a caller holding a party or a
// hero must apply the answer to its own copy.
struct Hero {
    RawClient& client;

    Operation<void(HireNotiCheckInfo)> HireNotifyCheck{client, "/hero/hirenoticheck", InBackground};
    Operation<void(HeroLockInfo)> SetHeroLock{client, "/hero/lock", InBackground};
};

struct HeroTransform {
    RawClient& client;

    Operation<HeroTransformKeyReceiveResultInfo(HeroTransformKeyReceiveRequestInfo)> KeyReceive{
        client, "/herotransform/keyreceive"};
    Operation<HeroTransformResultInfo(HeroTransformRequestInfo)> Transform{client,
                                                                           "/herotransform/transform"};
};

struct Party {
    RawClient& client;

    Operation<PartyInfo(PartyHeroInfo)> Add{client, "/party/add"};
    // Takes and returns a PartyInfo. The returned one is the server's answer and should replace
    // the caller's copy, rather than the one that was sent.
    Operation<PartyInfo(PartyInfo)> Update{client, "/party/update"};
    Operation<void(PartyRenameRequestInfo)> Rename{client, "/party/rename"};
    // For callers that have only the id: RemoveOperation below wants a whole PartyInfo. The
    // callback may be left out, in which case an empty delegate is passed.
    void Remove(std::int64_t instanceID, CallbackDelegate<std::int64_t> callback = {}) const;
    Operation<std::int64_t(PartyInfo)> RemoveOperation{client, "/party/remove"};
    // This call and the two arena variants all take one number and differ only in path, so the
    // compiler will not notice if the wrong one is used.
    Operation<void(std::int64_t)> UpdateRecentFormation{client, "/party/updaterecent"};
    Operation<void(std::int64_t)> UpdateRecentFormationOnBasicArena{client, "/party/updaterecentbasicarena"};
    Operation<void(std::int64_t)> UpdateRecentFormationOnHonorArena{client, "/party/updaterecenthonorarena"};
};

struct InfiniteParty {
    RawClient& client;

    Operation<InfinitePartyInfo(InfinitePartyHeroInfo)> Add{client, "/infiniteparty/add"};
    Operation<InfinitePartyInfo(InfinitePartyInfo)> Update{client, "/infiniteparty/update"};
    // Has the same form as Party's Remove, but its id belongs to an infinite party; both are plain
    // 64-bit numbers, so the type does not keep them apart.
    void Remove(std::int64_t instanceID, CallbackDelegate<std::int64_t> callback = {}) const;
    Operation<std::int64_t(InfinitePartyInfo)> RemoveOperation{client, "/infiniteparty/remove"};
    Operation<void(std::int64_t)> UpdateRecentFormation{client, "/infiniteparty/updaterecent"};
};

struct Formation {
    RawClient& client;

    Operation<int(int)> LevelupFormation{client, "/formation/levelup"}; // the gold it costs
};

struct TrainingRoom {
    RawClient& client;

    Operation<TrainingRoomReinforcePermitInfo(TrainingRoomReinforceRequestInfo)> Reinforce{
        client, "/trainingroom/reinforce"};
    Operation<TrainingRoomEvolutionPermitInfo(TrainingRoomEvolutionRequestInfo)> Evolution{
        client, "/trainingroom/evolution"};
    Operation<TrainingRoomSkillEnhancePermitInfo(TrainingRoomSkillEnhanceRequestInfo)> SkillEnhance{
        client, "/trainingroom/skillenhance"};
    // Training takes two steps, this call and then CompleteTraining or CancelTraining, whereas
    // reinforcing, evolution and skill enhancement each have a single call that answers with a
    // permit.
    Operation<HeroTrainingInfo(TrainingRoomStartTrainingRequestInfo)> StartTraining{
        client, "/trainingroom/starttraining"};
    Operation<void(TrainingRoomCancelTrainingRequestInfo)> CancelTraining{client,
                                                                          "/trainingroom/canceltraining"};
    Operation<TrainingRoomCompleteTrainingResultInfo(TrainingRoomCompleteTrainingRequestInfo)>
        CompleteTraining{client, "/trainingroom/completetraining"};
};

struct AutoSkill {
    RawClient& client;

    // Both switches send the same AutoSkillInfo, so whether the skill goes on or off is decided by
    // the operation and not by the record.
    Operation<void(AutoSkillInfo)> TurnOn{client, "/autoskill/turnon", InBackground};
    Operation<void(AutoSkillInfo)> TurnOff{client, "/autoskill/turnoff", InBackground};
};

} // namespace inn::services
