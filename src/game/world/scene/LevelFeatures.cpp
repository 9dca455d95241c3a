/*
 * Finds the marked points of a level by the names of its objects and files them by slot.
 * HasDummies tells whether a feature is there at all; InitializeEventDummies then gathers both
 * kinds of points through File, and needs FeatureType set beforehand, as the names are built from
 * it. Doors add one manager per slot on top.
 */
#include "world/scene/LevelFeatures.h"

#include "engine/core/Bindable.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorAutoDoorManager.h"

#include <charconv>
#include <stdexcept>

namespace inn {

BINDABLE(LevelFeatureBasicTwoState, Component);
BINDABLE(LevelFeatureDoor, LevelFeatureBasicTwoState);

namespace {

constexpr int mostSlots = 99;

std::string Prefix(LevelFeatureType type, const char* point) { return "Event" + ToText(type) + point + '_'; }

} // namespace

bool LevelFeatureBasicTwoState::HasDummies(LevelFeatureType type, const Object& baseObject) {
    return baseObject.Find(Prefix(type, "Main"), Match::Prefix, Search::ActiveOnly) ||
           baseObject.Find(Prefix(type, "Init"), Match::Prefix, Search::ActiveOnly);
}

void LevelFeatureBasicTwoState::InitializeEventDummies(Object& baseObject) {
    EventInits.clear();
    EventMains.clear();
    EventStates.clear();
    File(baseObject, Prefix(FeatureType, "Init"), EventInits);
    File(baseObject, Prefix(FeatureType, "Main"), EventMains);
}

void LevelFeatureBasicTwoState::File(const Object& baseObject, const std::string& prefix,
                                     std::vector<Ref<Object>>& points) {
    for (const Ref<Object>& dummy : baseObject.FindAll(prefix, Match::Prefix, Search::ActiveOnly)) {
        const std::string& name = dummy->Name();
        std::size_t number = 0;
        // The number stays 0 where no digit follows the prefix, and the check below refuses that.
        // A name ending in 03 gives 3 and goes to index 2.
        std::from_chars(name.data() + prefix.size(), name.data() + name.size(), number);
        if (number < 1 || number > mostSlots)
            throw std::runtime_error("The dummy " + name + " of " + baseObject.Name() + " names no slot.");
        if (number > points.size()) {
            // All three lists grow together, even for a slot that has just one of its points; the
            // other one then stays an empty reference.
            EventInits.resize(number);
            EventMains.resize(number);
            EventStates.resize(number);
        }
        points[number - 1] = dummy;
    }
}

void LevelFeatureDoor::InitializeEventDummies(Object& baseObject) {
    // Has to run first, as the loop below goes by the lists it fills.
    LevelFeatureBasicTwoState::InitializeEventDummies(baseObject);
    DoorManagers.clear();
    for (std::size_t slot = 0; slot < EventMains.size(); ++slot) {
        auto& door =
            Object::Make("DoorManager-" + std::to_string(slot), baseObject).Add<LevelActorAutoDoorManager>();
        door.OwnerActor = baseObject.Get<LevelActor>();
        door.InitPositionObject = EventInits[slot];
        door.MainPositionObject = EventMains[slot];
        DoorManagers.emplace_back(door);
    }
}

} // namespace inn
