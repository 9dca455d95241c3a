#include "engine/pictures/ImageFile.h"
#include "engine/templates/Template.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Root.h"
#include "engine/world/Flipbook.h"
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

class EffectRows : public WorldFixture {
protected:
    EffectRows() : WorldFixture(Play::OwnContent) {
        constexpr std::uint32_t red = 0xFF0000FF, green = 0xFF00FF00, blue = 0xFFFF0000;
        Content.Write("dart-1.png", EncodePng({2, 2, {red, red, blue, blue}})); // its tip is red
        Content.Write("dart-2.png", EncodePng({2, 2, {green, green, green, green}}));
        Content.Write("Fx/templates.json", R"({
            "Missile": {"EffectLook": {}, "Children": [{"Name": "Frames", "Flipbook": {"Way": "Aimed", "Size": 4, "Seconds": 1}}]},
            "Swarm": {"EffectLook": {"Tint": "#00FF00"},
                      "ParticleEffect": {"Speed": 0, "Pull": [0, 0, 0], "Life": 9, "StartSize": 2, "Follows": true}},
            "d*": {"From": "Fx/Missile", "EffectLook": {"Frames": "{name}-#", "Life": 2}}})");
        PutCamera();
    }
};

TEST_F(EffectRows, PlayTheirFramesAlongTheirFlightAndEndByThemselves) {
    const Ref<Object> dart = Instantiate("Fx/dart/dart");
    dart->SetEulerAngles({0, 90, 0});
    EXPECT_EQ(HueAt({0.7f, 0.5f}), 'R');
    EXPECT_EQ(HueAt({0.3f, 0.5f}), 'B');
    Advance(0.6);
    EXPECT_EQ(HueAt({0.7f, 0.5f}), 'G');
    Advance(0.6);
    EXPECT_EQ(HueAt({0.7f, 0.5f}), ' ');
    Advance(1);
    EXPECT_FALSE(dart);
    EXPECT_FALSE(Files().Has<Template>("Fx/arrow"));
}

TEST_F(EffectRows, BurstWhereTheyArePutAndMayFollowTheirOwner) {
    for (const bool follows : {true, false}) {
        const Ref<Object> swarm = Instantiate("Fx/Swarm");
        swarm->Get<ParticleEffect>()->Follows = follows;
        swarm->SetPosition({0, -3, 0});
        EXPECT_EQ(HueAt({0.5f, 0.2f}), 'G');
        swarm->SetPosition({0, 3, 0});
        EXPECT_EQ(HueAt({0.5f, follows ? 0.8f : 0.2f}), 'G');
        swarm->DestroyNow();
    }
}

TEST_F(EffectRows, ShowAmongWidgetsAtTheirDepthAndNotInTheWorld) {
    Object& root = Object::Make("Root");
    root.Add<Root>();
    PictureWidget& button = Object::Make("button", root).Add<PictureWidget>();
    button.Picture = Files().Load<Picture>("dart-2");
    button.Size = {400, 400};
    button.Owner().SetLocalPosition({0, 320, 0});
    Instantiate("Fx/dart", button.Owner());
    Frame();
    EXPECT_GT(Seen({0.5f, 0.8f}).R, 0.9f);
    EXPECT_EQ(HueAt({0.5f, 0.54f}), ' '); // where the camera would see it
    button.Depth = 2000;
    EXPECT_LT(Seen({0.5f, 0.8f}).R, 0.1f);
}

} // namespace engine
