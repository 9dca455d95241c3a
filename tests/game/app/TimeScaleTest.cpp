#include "app/time/DelayPlay.h"
#include "app/time/TimeScaleController.h"
#include "app/time/TimeScaleIgrnoringEffect.h"

#include "engine/world/ParticleEffect.h"
#include "tests/support/EngineFixture.h"

namespace inn {

class TimeScale : public EngineFixture {
protected:
    TimeScale() : EngineFixture(Play::OwnContent) {}

    // The speed after so many seconds of real time.
    float After(double seconds) {
        Advance(seconds);
        return engine.Time().Scale();
    }

    TimeScaleController& scaler = Object::Make("TimeScaler").Add<TimeScaleController>();
};

TEST_F(TimeScale, TheFirstRequestDecidesUntilItsTimeIsOver) {
    scaler.Push(0.5f, 1);
    scaler.Push(0.25f, 3);
    EXPECT_EQ(After(0.5), 0.5f);
    EXPECT_EQ(After(1), 0.25f);
    EXPECT_EQ(After(1.4), 0.25f);
    EXPECT_EQ(After(0.2), 1) << "Both have aged together.";
}

TEST_F(TimeScale, AnExclusiveRequestHoldsTheOthersTime) {
    scaler.Push(0.5f, 1);
    After(0.5);
    scaler.InsertExclusiveAtFirst(0.25f, 5);
    EXPECT_EQ(After(5.1), 0.5f);
    EXPECT_EQ(After(0.3), 0.5f);
    EXPECT_EQ(After(0.2), 1);
}

TEST_F(TimeScale, AGameThatStandsStillIsSetFreeByHand) {
    scaler.InsertExclusiveAtFirst(0, 1);
    EXPECT_EQ(After(10), 0);
    scaler.RemoveFirst();
    EXPECT_EQ(engine.Time().Scale(), 1);
    scaler.RemoveFirst();

    scaler.Push(0, TimeScaleController::Endless);
    scaler.Push(0.5f, 1);
    After(1);
    scaler.Clear();
    EXPECT_EQ(After(0.1), 1);
}

TEST_F(TimeScale, SomeEffectsGoOnOverAGameThatStandsStill) {
    const auto burst = [](const char* name) -> ParticleEffect& {
        auto& sparks = Object::Make(name).Add<ParticleEffect>();
        sparks.Duration = sparks.Life = 0.5f;
        return sparks;
    };
    ParticleEffect& held = burst("Held");
    ParticleEffect& free = burst("Free");
    free.Owner().Add<TimeScaleIgrnoringEffect>();
    scaler.Push(0, TimeScaleController::Endless);
    After(2);
    EXPECT_TRUE(held.IsAlive());
    EXPECT_FALSE(free.IsAlive());

    scaler.InsertExclusiveAtFirst(4, TimeScaleController::Endless);
    free.Play();
    After(0.3);
    EXPECT_FALSE(held.IsAlive());
    EXPECT_TRUE(free.IsAlive()) << "Nor do they hurry.";
}

TEST_F(TimeScale, SomeEffectsBeginLater) {
    Content.Write(
        "Burst.template.json",
        R"({"DelayPlay": {"DelayTime": 0.5}, "Children": [{"Name": "Sparks", "ParticleEffect": {}}]})");
    const Ref<Object> burst = Instantiate("Burst");
    const auto sparks = burst->GetInChildren<ParticleEffect>();
    After(0.4);
    EXPECT_FALSE(sparks->IsAlive());
    After(0.2);
    EXPECT_TRUE(sparks->IsAlive());
}

} // namespace inn
