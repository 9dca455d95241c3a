// A level's flags, in the bits that the server keeps too, and whether any has changed since somebody looked.
#pragma once

namespace inn {

class LevelDataStatus {
public:
    enum Flag {
        IsLevelRendered = 2,    // its model is being drawn
        IsCurtainClosed = 4,    // its fader was closed
        IsOnlyModelVisible = 8, // without its widget and markers
        IsMainCamVisible = 32,
        IsBossSection = 64,
        IsSectionInBattle = 128,
    };

    bool IsDirty = true;
    int RawFlag = 0;

    // Several at once are set unless all are, and cleared only where all are set.
    void SetFlag(int flags, bool value) {
        if (HasFlag(flags) == value)
            return;
        RawFlag = value ? RawFlag | flags : RawFlag & ~flags;
        IsDirty = true;
    }
    bool HasFlag(int flags) const { return (RawFlag & flags) == flags; }
};

} // namespace inn
