// Two kinds of text that rise over somebody and fade. They belong to no set of markers, and end by
// themselves.
#pragma once

#include "engine/ui/Label.h"
#include "world/markers/HeadEventItem.h"

#include <memory>

namespace inn {

class HeroData;
struct LevelData;

// Leaves at once, in a hundred frames.
class SimpleStringEffect : public HeadEventBase {
public:
    Ref<Label> Message;

    static Ref<SimpleStringEffect> Create(Actor& targetActor, std::string_view message);

    void SetDepth() override { Message->Depth = BaseMinDepth; }
    void OnStart() override { Start(Updater()); }
    void OnAfterUpdate() override {}

private:
    Routine Updater();
    void UpdatePosition() override;

    float additionalHeight = 2;
};

// Stays over a hero in the inn for a while first, or where that one was last seen.
class TemporalText : public Component {
public:
    Ref<Label> TargetLabel;

    static Ref<TemporalText> Create(HeroData& ownerHero, float waitInS, std::string_view message);

    void OnAfterUpdate() override;

private:
    void Leave();
    void Place();

    std::shared_ptr<HeroData> ownerHero;
    std::shared_ptr<LevelData> ownerLevel; // in which it was said
    Vec3 lastKnownPos{0, 0, 0};
    float deltaScreenY = 0;
    float waitInS = 0;
};

} // namespace inn
