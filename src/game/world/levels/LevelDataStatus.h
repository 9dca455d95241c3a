// A level's flags, in the bits that the server keeps too, and whether any has changed since somebody looked.
#pragma once

#include <string>

namespace inn {

class LevelDataStatus {
public:
    enum Flag {
        FlagCleared = 0,
        FlagIsLevelRendered = 2,    // its model is being drawn
        FlagIsCurtainClosed = 4,    // its fader was closed
        FlagIsOnlyModelVisible = 8, // without its widget and markers
        FlagIsMainCamVisible = 32,
        FlagIsBossSection = 64,
        FlagIsSectionInBattle = 128,
    };

    bool IsDirty = true;
    int RawFlag = FlagCleared;

    // Several at once are set unless all are, and cleared only where all are set.
    void SetFlag(int flags, bool value) {
        if (HasFlag(flags) == value)
            return;
        RawFlag = value ? RawFlag | flags : RawFlag & ~flags;
        IsDirty = true;
    }
    bool HasFlag(int flags) const { return (RawFlag & flags) == flags; }

    bool IsLevelRendered() const { return HasFlag(FlagIsLevelRendered); }
    bool IsCurtainClosed() const { return HasFlag(FlagIsCurtainClosed); }
    bool IsOnlyModelVisible() const { return HasFlag(FlagIsOnlyModelVisible); }
    bool IsMainCamVisible() const { return HasFlag(FlagIsMainCamVisible); }
    bool IsBossSection() const { return HasFlag(FlagIsBossSection); }
    bool IsSectionInBattle() const { return HasFlag(FlagIsSectionInBattle); }

    void SetIsLevelRendered(bool value) { SetFlag(FlagIsLevelRendered, value); }
    void SetIsCurtainClosed(bool value) { SetFlag(FlagIsCurtainClosed, value); }
    void SetIsOnlyModelVisible(bool value) { SetFlag(FlagIsOnlyModelVisible, value); }
    void SetIsMainCamVisible(bool value) { SetFlag(FlagIsMainCamVisible, value); }
    void SetIsBossSection(bool value) { SetFlag(FlagIsBossSection, value); }
    void SetIsSectionInBattle(bool value) { SetFlag(FlagIsSectionInBattle, value); }

    // --- Not used by the game yet
    std::string ToDebugString() const {
        const auto tag = [](bool isSet, const std::string& name) {
            return (isSet ? "[ffff00]" : "[999999]") + name + "[-]";
        };
        return tag(IsBossSection(), "Bo") + '/' + tag(IsLevelRendered(), "Lr") + '/' +
               tag(IsMainCamVisible(), "Mc") + '/' + tag(IsSectionInBattle(), "Sb");
    }
};

} // namespace inn
