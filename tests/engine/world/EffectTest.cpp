#include "engine/world/Material.h"
#include "engine/world/ParticleEffect.h"
#include "tests/engine/world/WorldFixture.h"

namespace engine {

class Effects : public WorldFixture {};

TEST_F(Effects, EndByThemselvesWithTheirParts) {
    Object& object = Object::Make("burst");
    ParticleEffect& burst = object.Add<ParticleEffect>();
    burst.Duration = 0.1f;
    burst.Life = 0.2f;
    ParticleEffect& smoke = Object::Make("smoke", object).Add<ParticleEffect>();
    smoke.Duration = 0.5f;
    smoke.Life = 1;
    Advance(0.6);
    EXPECT_FALSE(burst.IsPlaying() || smoke.IsPlaying());
    EXPECT_TRUE(burst.IsAlive()); // sparks of its part still fly
    engine.Time().SetScale(0);
    Advance(2);
    EXPECT_TRUE(burst.IsAlive());
    engine.Time().SetScale(1);
    Advance(1.5);
    EXPECT_FALSE(burst.IsAlive());

    burst.Loops = true;
    burst.Play();
    Advance(3);
    EXPECT_TRUE(burst.IsAlive());
    burst.Stop();
    burst.Clear();
    EXPECT_FALSE(burst.IsAlive());
}

TEST_F(Effects, MaterialsAreSharedUntilARendererWantsItsOwn) {
    PutCamera();
    Prop& first = PutTile({0, -2, 0}, {});
    Prop& second = PutTile({0, 2, 0}, {});
    const auto shared = std::make_shared<const Material>();
    first.SharedMaterial = second.SharedMaterial = shared;
    shared->Set("_Color", Colour{1, 0, 0, 1});
    EXPECT_EQ(HueAt({0.5f, 0.3f}), 'R');
    second.Material().Set("_Color", Colour{0, 0, 1, 1});
    EXPECT_EQ(HueAt({0.5f, 0.3f}), 'R');
    EXPECT_EQ(HueAt({0.5f, 0.7f}), 'B');
    shared->Set("_Mood", 0.25f); // known to no renderer
    EXPECT_EQ(shared->Number("_Mood"), 0.25f);
}

} // namespace engine
