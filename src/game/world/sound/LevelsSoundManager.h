// How loud each level is heard. The sound root has one manager for the inn and one for the dungeons, and
// switches them with the view. Nothing is computed from frame to frame: whoever moves the camera or
// builds a stage says so.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <map>
#include <memory>

namespace inn {

struct LevelData;

class LevelsSoundManager : public Component {
public:
    bool isSeen = false; // its view is the one that the player looks at

    void TurnOn() { isSeen = true; } // its floors are heard again with the next adjustment
    void TurnOff();
    virtual void AdjustSoundsExplicitly() = 0;

    void SetVolumes(const LevelData& level, float volume);
    float GetVolumeOfFloor(int floor) const;
    void TurnOnSpecificFloor(const std::shared_ptr<LevelData>& level);

protected:
    std::shared_ptr<LevelData> GetLevelDataByFloor(int floor) const;
    virtual const std::map<int, std::int64_t>& Floors() const = 0;
    void SetInactiveActiveFloors();

private:
    std::map<int, float> ActiveFloors; // those that are heard
};

// The floor before the camera and its two neighbours, each by its distance.
class InnLevelsSoundManager : public LevelsSoundManager {
public:
    void AdjustSoundsExplicitly() override;

protected:
    const std::map<int, std::int64_t>& Floors() const override;
};

// All levels of a stage that is ready.
class DungeonLevelsSoundManager : public LevelsSoundManager {
public:
    void AdjustSoundsExplicitly() override;

protected:
    const std::map<int, std::int64_t>& Floors() const override;
};

} // namespace inn
