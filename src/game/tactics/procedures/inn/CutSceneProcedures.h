// The procedures by which heroes take their places in the cut-scenes of the inn. None of them gives way.
#pragma once

#include "engine/records/Enum.h"
#include "tactics/procedures/ActionProcBase.h"
#include "tactics/procedures/PointWalk.h"
#include "world/scene/LevelFeatures.h"

#include <optional>

namespace inn {

NAMED_ENUM(FusionType, Left, Right, Main);
NAMED_ENUM(FusionPhase, SearchingInitPos, PreparationForFusion, StartFusion, MovingToFusionMain);

// --- Fusion: a hero appears on a mark, waits, goes to the middle, and begins its motion there

class ActionProcFusionBase : public ActionProcBase {
public:
    ActionProcFusionBase(LevelFeatureType marksType, FusionType fusionType, MoveType moveType)
        : fusionType(fusionType), walk(GaitOf(moveType)), marksType(marksType), moveType(moveType) {}

protected:
    // The steps that differ. Each is asked in every frame of its phase.
    virtual bool Appear(HeroActor& actor) = 0;
    virtual bool Prepare(HeroActor& actor) = 0; // true once it is on its way to `goal`
    std::string DevState(const TacticsContext& context) const override;

    bool HasWaited(float seconds); // in this phase
    static void Reveal(HeroActor& actor, const Object& mark, bool isInLine);

    FusionType fusionType;
    PointWalk walk;
    Ref<LevelFeatureBasicTwoState> fusionFeature;
    Ref<Object> goal;
    float extraYaw = 0; // at the goal

private:
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::Absorb; }
    Return Enter(FusionPhase next);

    LevelFeatureType marksType;
    MoveType moveType;
    FusionPhase CurrentState = FusionPhase::SearchingInitPos;
    float WaitElapsedTime = 0;
};

// One of a pair, who wait for each other. The right one is mirrored.
class ActionProcGenuineFusion : public ActionProcFusionBase {
public:
    ActionProcGenuineFusion(FusionType side, MoveType moveType)
        : ActionProcFusionBase(LevelFeatureType::GenuineFusion, side, moveType) {}

private:
    bool Appear(HeroActor& actor) override;
    bool Prepare(HeroActor& actor) override;
    std::string DevState(const TacticsContext& context) const override {
        return "Genuine" + ActionProcFusionBase::DevState(context);
    }
};

// One of those who file in from the left or the right.
class ActionProcFusionLine : public ActionProcFusionBase {
public:
    using ActionProcFusionBase::ActionProcFusionBase;

private:
    bool Appear(HeroActor& actor) override;
    bool Prepare(HeroActor& actor) override;
    int MarkOf(const HeroActor& actor) const;
};

struct ActionProcFusionLeft : ActionProcFusionLine {
    explicit ActionProcFusionLeft(MoveType moveType)
        : ActionProcFusionLine(LevelFeatureType::FusionL, FusionType::Left, moveType) {}
};

struct ActionProcFusionRight : ActionProcFusionLine {
    explicit ActionProcFusionRight(MoveType moveType)
        : ActionProcFusionLine(LevelFeatureType::FusionR, FusionType::Right, moveType) {}
};

// The one in their middle.
class ActionProcFusionMain : public ActionProcFusionBase {
public:
    explicit ActionProcFusionMain(MoveType moveType)
        : ActionProcFusionBase(LevelFeatureType::Fusion, FusionType::Main, moveType) {}

private:
    bool Appear(HeroActor& actor) override;
    bool Prepare(HeroActor&) override { return HasWaited(1); }
};

// --- From the right door to the middle of the room

class ActionProcGachaHeroIncoming : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::FinishFirst; }
    std::string DevState(const TacticsContext&) const override { return "GachaHeroIncoming"; }

    std::optional<Vec3> targetPosition;
};

// It was hidden until now, and tells the cut-scene by its status that it has arrived.
class ActionProcEvolutionHeroIncoming : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::FinishFirst; }
    std::string DevState(const TacticsContext&) const override { return "EvolutionHeroIncoming"; }

    std::optional<Vec3> targetPosition;
};

// --- The mercenary broker raises its arms, and keeps them up

class ActionProcMercenaryBrokerOpenGate : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::Absorb; }
};

} // namespace inn
