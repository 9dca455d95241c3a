#include "engine/platform/SoundDevice.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundEmitter.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

#include <cstring>

namespace engine {

using testing::Each;
using testing::IsEmpty;

namespace {

constexpr int samplesInSecond = 8000;

// A sound of one channel that stays at half its loudest.
std::string Wave(double seconds) {
    const std::vector<std::int16_t> samples(static_cast<std::size_t>(seconds * samplesInSecond), 16384);
    const auto bytes = static_cast<std::uint32_t>(samples.size() * 2);
    const struct {
        char Riff[4] = {'R', 'I', 'F', 'F'};
        std::uint32_t Size;
        char Format[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
        std::uint32_t FormatSize = 16;
        std::uint16_t Kind = 1, Channels = 1;
        std::uint32_t Rate = samplesInSecond, BytesInSecond = samplesInSecond * 2;
        std::uint16_t BytesInSample = 2, Bits = 16;
        char Data[4] = {'d', 'a', 't', 'a'};
        std::uint32_t DataSize;
    } head{.Size = bytes + 36, .DataSize = bytes};
    std::string file(sizeof head + bytes, '\0');
    std::memcpy(file.data(), &head, sizeof head);
    std::memcpy(file.data() + sizeof head, samples.data(), bytes);
    return file;
}

class Recorder : public SoundDevice {
public:
    void Play(std::span<const HeardSound> sounds) override { Heard.assign(sounds.begin(), sounds.end()); }
    std::vector<HeardSound> Heard;
};

} // namespace

class Sound : public EngineFixture {
protected:
    Sound() : EngineFixture(Play::OwnContent) {
        Content.Write("Art/sounds.json",
                      R"({"Sounds": {"step": "step.wav", "song": "song.wav", "lost": "lost.wav",
                                     "far_step": {"File": "lost.wav", "Instead": "step"}}})");
        Content.Write("step.wav", Wave(0.5));
        Content.Write("song.wav", Wave(2));
        auto recorder = std::make_unique<Recorder>();
        device = recorder.get();
        engine.Platform().Sound = std::move(recorder);
    }

    SoundEmitter& Put(std::string_view clip, Vec3 place = {0, 0, 0}) {
        Object& object = Object::Make("emitter");
        object.SetPosition(place);
        SoundEmitter& emitter = object.Add<SoundEmitter>();
        emitter.Clip = Files().Load<SoundClip>(clip);
        return emitter;
    }

    Recorder* device;
};

TEST_F(Sound, EndsWhenItsFileDoesHeardOrNot) {
    SoundEmitter& heard = Put("far_step"); // "step" in its place
    SoundEmitter& muted = Put("step");
    SoundEmitter& missing = Put("lost"); // its file is not installed: a silent second
    muted.IsMuted = true;
    for (SoundEmitter* const emitter : {&heard, &muted, &missing})
        emitter->Play();
    engine.Time().SetScale(0); // sounds are not slowed down
    Advance(0.4);
    EXPECT_EQ(device->Heard.size(), 1u);
    EXPECT_TRUE(heard.IsPlaying() && muted.IsPlaying());
    EXPECT_NEAR(muted.Position(), 0.4, 0.001);
    Advance(0.2);
    EXPECT_FALSE(heard.IsPlaying() || muted.IsPlaying());
    EXPECT_TRUE(missing.IsPlaying());
    EXPECT_THAT(device->Heard, IsEmpty());
    Advance(0.5);
    EXPECT_FALSE(missing.IsPlaying());
}

TEST_F(Sound, LoopsUntilItIsStoppedAndStartsAnewWhenPlayedAgain) {
    SoundEmitter& emitter = Put("step");
    emitter.Loops = true;
    emitter.Play();
    Advance(0.7);
    EXPECT_NEAR(emitter.Position(), 0.2, 0.001);
    const auto id = device->Heard.at(0).Id;
    Advance(0.5);
    EXPECT_EQ(device->Heard.at(0).Id, id);
    emitter.Play();
    Frame();
    EXPECT_NE(device->Heard.at(0).Id, id);
    EXPECT_LT(emitter.Position(), 0.1);
    emitter.Owner().SetActive(false);
    Frame();
    EXPECT_THAT(device->Heard, IsEmpty());
    EXPECT_FALSE(emitter.IsPlaying());
}

TEST_F(Sound, OneShotsPlayBesideOneAnother) {
    SoundEmitter& emitter = Put("step");
    emitter.PlayOnce();
    Advance(0.3);
    emitter.PlayOnce(0.5f);
    PlayAt({3, 0, 0}, Files().Load<SoundClip>("song"));
    Frame();
    EXPECT_EQ(device->Heard.size(), 3u);
    Advance(0.3);
    EXPECT_TRUE(emitter.IsPlaying());
    Advance(0.3);
    EXPECT_FALSE(emitter.IsPlaying());
    EXPECT_EQ(device->Heard.size(), 1u);
}

TEST_F(Sound, CountsOnceWhereItBeginsSeveralTimesInOneFrame) {
    for (const float volume : {0.25f, 0.75f, 0.5f})
        Put("step").PlayOnce(volume);
    Frame();
    Put("step").PlayOnce();
    Advance(0.2);
    ASSERT_EQ(device->Heard.size(), 2u);
    EXPECT_EQ(device->Heard[0].Left, 0.75f);
}

TEST_F(Sound, FadesWithDistanceAndLeansToItsSide) {
    SoundEmitter& emitter = Put("song", {6, 0, 0});
    emitter.Near = 2;
    emitter.Reach = 10;
    emitter.Play();
    Object& ear = Object::Make("ear");
    ear.Add<SoundListener>();
    Frame();
    EXPECT_FLOAT_EQ(device->Heard.at(0).Right, 0.5f);
    EXPECT_LT(device->Heard.at(0).Left, 0.3f);
    ear.SetPosition({6, 0, 1});
    Frame();
    EXPECT_FLOAT_EQ(device->Heard.at(0).Left, 1);
    EXPECT_FLOAT_EQ(device->Heard.at(0).Right, 1);
    ear.SetPosition({-4, 0, 0});
    Frame();
    EXPECT_THAT(device->Heard, IsEmpty());
    EXPECT_TRUE(emitter.IsPlaying());
}

TEST_F(Sound, IsMixedAtItsVolumesAndEndsWithoutAClick) {
    Mixer mixer(samplesInSecond);
    const HeardSound sound{.Id = 1, .Clip = Files().Load<SoundClip>("step"), .Left = 1, .Right = 0.5f};
    const HeardSound loop{
        .Id = 2, .Clip = sound.Clip, .Position = 0.4, .Left = 0.5f, .Right = 0.5f, .Loops = true};
    std::vector<float> samples(400);
    const auto mix = [&](std::vector<HeardSound> sounds) {
        mixer.Play(sounds);
        mixer.Mix(samples);
        return Vec2(samples[samples.size() - 2], samples.back());
    };
    EXPECT_LT(glm::length(mix({sound}) - Vec2(0.5f, 0.25f)), 0.001f);
    EXPECT_LT(glm::length(mix({sound, loop}) - Vec2(0.75f, 0.5f)), 0.001f);
    for (int i = 0; i < 40; ++i)
        mix({loop});
    EXPECT_LT(glm::length(mix({loop}) - Vec2(0.25f, 0.25f)), 0.001f);
    mix({});
    EXPECT_NEAR(samples.front(), 0.25f, 0.01f);
    EXPECT_NEAR(samples[200], 0.125f, 0.01f);
    mix({});
    EXPECT_THAT(samples, Each(0.0f));
}

TEST_F(Sound, IsNeverCutOffHoweverMuchSounds) {
    Mixer mixer(samplesInSecond);
    std::vector<HeardSound> sounds;
    std::vector<float> samples(400), loudness;
    for (std::uint64_t id = 1; id <= 4; ++id) {
        sounds.push_back({.Id = id, .Clip = Files().Load<SoundClip>("song")});
        mixer.Play(sounds);
        mixer.Mix(samples);
        loudness.push_back(samples.back());
    }
    EXPECT_FLOAT_EQ(loudness[0], 0.5f);
    EXPECT_TRUE(std::ranges::is_sorted(loudness, std::less_equal<>()));
    EXPECT_LT(loudness[3], 1);
}

} // namespace engine
