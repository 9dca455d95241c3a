/*
 * Runs a pair of clips as one cycle of opening, staying open and closing, in a routine on the
 * owning level. Start() launches Run(), which awaits Open(), then a time or a request to close,
 * then Close(), and goes round again if a request to open came meanwhile. Other code steers a
 * running cycle through the two request flags, which Open() clears, and reads its progress from
 * State. The wrapper at the end starts such a cycle again and again after random rests.
 */
#include "world/scene/LevelActorAnimation.h"

#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"
#include "world/sound/LevelActorSoundVolumeControl.h"

#include <limits>

namespace inn {

namespace {

// The member pointer picks the opening or the closing source. Nothing sounds in a level without
// sound control, or while the main camera does not see it.
void PlayIfSeen(const LevelActor& level, SoundSourceAndVolume LevelActorSoundVolumeControl::* door) {
    if (!level.soundControl || !level.LvData->Status.IsMainCamVisible())
        return;
    if (const Ref<SoundSource> sound = (*level.soundControl.*door).sound)
        sound->PlayMusicOneShot();
}

} // namespace

std::shared_ptr<LevelActorAnimation> LevelActorAnimation::Create(LevelActor& owner,
                                                                 std::string startingClipName,
                                                                 std::string terminatingClipName,
                                                                 float startedDurationInS) {
    auto animation = std::make_shared<LevelActorAnimation>();
    animation->Owner = owner;
    animation->StartingClipName = std::move(startingClipName);
    animation->TerminatingClipName = std::move(terminatingClipName);
    animation->StartedDurationInS = startedDurationInS;
    return animation;
}

std::shared_ptr<LevelActorAnimation> LevelActorAnimation::Create(LevelActor& owner,
                                                                 std::string startingClipName,
                                                                 std::string terminatingClipName,
                                                                 bool isCustomTermination) {
    // The largest float fills the duration. With isCustomTermination true it is not read; with
    // false the wait is so long that the part in effect stays open.
    auto animation = Create(owner, std::move(startingClipName), std::move(terminatingClipName),
                            std::numeric_limits<float>::max());
    animation->IsCustomTermination = isCustomTermination;
    return animation;
}

void LevelActorAnimation::Start() {
    // A cycle still under way is dropped and begun anew. To turn back a closing movement without
    // that, set RequestCustomOpen.
    running.Stop();
    if (Owner)
        running = Owner->Start(Run(shared_from_this()));
}

// The unnamed parameter lives in the routine's frame and keeps this object alive until the routine
// ends, even if its other owners let go.
Routine LevelActorAnimation::Run(std::shared_ptr<LevelActorAnimation> /*keptAlive*/) {
    do {
        co_await Open();
        // With a duration of 0 neither branch waits, and it closes as soon as the opening clip has
        // ended.
        if (IsCustomTermination)
            co_await Until([this] { return RequestCustomClose; });
        else if (StartedDurationInS > 0)
            co_await Seconds(StartedDurationInS);
        co_await Close();
    } while (RequestCustomOpen);
    State = OpenState::Ready;
}

Routine LevelActorAnimation::Open() {
    // Cleared at the start only, so a request to close made during the opening clip is kept and is
    // met once Run() begins to wait.
    RequestCustomClose = RequestCustomOpen = false;
    Owner->Animation().Stop(TerminatingClipName);
    Owner->BlendAnimation(StartingClipName);
    PlayIfSeen(*Owner, &LevelActorSoundVolumeControl::soundDoorOpen);
    State = OpenState::Starting;
    co_await NextFrame();
    co_await Until([this] { return !Owner->Animation().IsPlaying(StartingClipName); });
    State = OpenState::Started;
}

// Cut short by a request to open.
Routine LevelActorAnimation::Close() {
    State = OpenState::Terminating;
    // A request to open within this tenth of a second leaves the closing clip and its sound
    // unplayed; a later one ends the wait below. Either way the flag is still set when Run() tests
    // it, and the cycle opens again.
    co_await Seconds(0.1f);
    if (RequestCustomOpen)
        co_return;
    Owner->BlendAnimation(TerminatingClipName);
    PlayIfSeen(*Owner, &LevelActorSoundVolumeControl::soundDoorClose);
    co_await NextFrame();
    co_await Until(
        [this] { return RequestCustomOpen || !Owner->Animation().IsPlaying(TerminatingClipName); });
}

// --- Again and again

std::shared_ptr<LevelActorRandomAnimationWrapper>
LevelActorRandomAnimationWrapper::Create(std::shared_ptr<LevelActorAnimation> anim, float baseElapseInS) {
    auto wrapper = std::make_shared<LevelActorRandomAnimationWrapper>();
    wrapper->Anim = std::move(anim);
    wrapper->BaseElapseInS = baseElapseInS;
    return wrapper;
}

// Does nothing while it is already playing, so the current rest is not drawn anew. Anim must be
// set before.
LevelActorRandomAnimationWrapper& LevelActorRandomAnimationWrapper::Start() {
    if (!IsPlaying() && Anim->Owner)
        running = Anim->Owner->Start(Run(shared_from_this()));
    return *this;
}

Routine
LevelActorRandomAnimationWrapper::Run(std::shared_ptr<LevelActorRandomAnimationWrapper> /*keptAlive*/) {
    // The loop has no end of its own: it runs until Stop() or the end of the level's object, and
    // holds the wrapper until then.
    for (;;) {
        // With a base of 10 and a draw of 0.5 the rest is 10 * 0.5 * 1.5 = 7.5 seconds.
        double remainInS = BaseElapseInS * 0.5 * (1 + SharedRandom().NextDouble());
        do {
            co_await NextFrame();
            // Time counts only while the animation is at rest, so its opening and closing do not
            // shorten the pause.
            if (Anim->State == LevelActorAnimation::OpenState::Ready)
                remainInS -= Time().Delta();
        } while (remainInS > 0);
        Anim->Start();
    }
}

} // namespace inn
