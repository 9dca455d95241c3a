// One character's way through one door of a level: 0 is the left one, 1 the right one, 2 leads to the
// dungeons.
#pragma once

#include "tactics/procedures/PointWalk.h"
#include "world/scene/LevelFeatures.h"

#include <string_view>

namespace inn {

// Those of the level in which it is. None outside any.
Ref<LevelFeatureDoor> DoorsOf(const HeroActor& actor);

class DoorPassage {
public:
    DoorPassage() = default;
    DoorPassage(Ref<LevelFeatureDoor> doors, int index) : doors(doors), index(index) {}
    // With a line in the log, under the procedure's name, where the actor's level has no such door.
    static DoorPassage Find(const HeroActor& actor, int index, std::string_view procedure);

    explicit operator bool() const; // it is there, and so is its level
    int Index() const { return index; }
    const Object& Approach() const { return *doors->EventInits.at(index); } // in the room
    const Object& Doorway() const { return *doors->EventMains.at(index); }
    bool IsInDoorway(const HeroActor& actor) const;

    void Open(HeroActor& actor) const;
    void Close(HeroActor& actor) const; // nothing for a door that is not there

    // --- A frame of the way out of the room. Each is true once that part is behind it.
    bool WalkUpAndOpen(HeroActor& actor, PointWalk& walk) const;
    bool WalkOutAndClose(HeroActor& actor, const PointWalk& walk) const;
    // --- And of the way in
    bool WalkInAndClose(HeroActor& actor, const PointWalk& walk) const;

private:
    Ref<LevelFeatureDoor> doors;
    int index = -1;
};

} // namespace inn
