// The places of a level that actors use: doors, seats, beds, the portal, the stands of a fusion. A level has
// each feature for which its template has dummies, and makes them as it is loaded:
//
//     EventSitInit_01   the point in front of the first seat, where an actor arrives
//     EventSitMain_01   the seat itself
//
// The first door is the left one, the second the right one, the third leads to the dungeons. A door's main
// point lies in the doorway, outside the room.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "wire/types/Levels.h"

#include <vector>

namespace inn {

class HeroActor;
class LevelActorAutoDoorManager;

class LevelFeatureBasicTwoState : public Component {
public:
    LevelFeatureType FeatureType{};

    // Three lists of the same length, by slot.
    std::vector<Ref<Object>> EventInits;
    std::vector<Ref<Object>> EventMains;
    std::vector<Ref<HeroActor>> EventStates; // who holds it; none where it is free

    static bool HasDummies(LevelFeatureType type, const Object& baseObject);
    virtual void InitializeEventDummies(Object& baseObject);

private:
    void File(const Object& baseObject, const std::string& prefix, std::vector<Ref<Object>>& points);
};

using LevelFeatureSit = LevelFeatureBasicTwoState;
using LevelFeaturePortal = LevelFeatureBasicTwoState;
using LevelFeatureSleepL = LevelFeatureBasicTwoState;
using LevelFeatureSleepR = LevelFeatureBasicTwoState;

class LevelFeatureDoor : public LevelFeatureBasicTwoState {
public:
    std::vector<Ref<LevelActorAutoDoorManager>> DoorManagers; // by slot

    void InitializeEventDummies(Object& baseObject) override;
};

} // namespace inn
