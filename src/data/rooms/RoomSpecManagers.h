// What the inn's rooms are capable of at each level.
#pragma once

#include "data/rooms/RoomSpecs.h"
#include "data/tables/SpecOfLevel.h"

#include <string_view>
#include <vector>

namespace inn {

class RestaurantReinforceSpecManager : public SpecInOrderOfLevel<RestaurantReinforceSpec> {
    using SpecInOrderOfLevel::SpecInOrderOfLevel;
};
class AlchemyReinforceSpecManager : public SpecInOrderOfLevel<AlchemyReinforceSpec> {
    using SpecInOrderOfLevel::SpecInOrderOfLevel;
};
class BlacksmithSpecManager : public SpecByLevel<BlacksmithSpec, &BlacksmithSpec::BlacksmithLevel> {
    using SpecByLevel::SpecByLevel;
};
class BedroomSpecManager : public SpecByLevel<BedroomSpec, &BedroomSpec::BedroomLevel> {
    using SpecByLevel::SpecByLevel;
};
class TrainingRoomSpecManager : public SpecByLevel<TrainingRoomSpec, &TrainingRoomSpec::TrainingRoomLevel> {
    using SpecByLevel::SpecByLevel;
};
class InnOwnerRoomSpecManager : public SpecByLevel<InnOwnerRoomSpec, &InnOwnerRoomSpec::InnOwnerRoomLevel> {
public:
    using SpecByLevel::SpecByLevel;

    // The owner's room limits how high the other floors may be raised.
    bool Allows(const InnManagementSpec& step, int ownerRoomLevel) const {
        return step.FloorLevelType == LevelType::InnOwnerRoom ||
               step.Class <= GetSpec(ownerRoomLevel).FloorReinforceLevelLimit;
    }
};

// The steps of raising floors. A floor has one for each level.
class InnManagementSpecManager {
public:
    explicit InnManagementSpecManager(std::string_view table);

    // In the order in which they are shown.
    std::vector<const InnManagementSpec*> GetSortedAll() const;
    // Null where there is no such step.
    const InnManagementSpec* TryGet(int level, LevelType floorType) const {
        return byFloor.Find(level, floorType);
    }
    const InnManagementSpec* FindByID(int id) const { return byID.Find(id); }

private:
    using Spec = InnManagementSpec;
    SpecLoader<Spec> specs;
    SpecMap<Spec, &Spec::Class, &Spec::FloorLevelType> byFloor{specs, Repeated::Fails,
                                                               "duplicated key:{0}, {1}"};
    SpecMap<Spec, &Spec::UniqueID> byID{specs, Repeated::Replaces};
};

} // namespace inn
