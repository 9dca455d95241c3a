// The three reels of the slot machine. Each has four symbols, of which the lowest goes back to the top again
// and again; the last ones to do so take what the server has drawn.
//
// A reel counts time only in frames in which a symbol goes round. At 60 frames a second the last one stops
// after about 6.3 seconds, just before SlotMachinePlay reveals the wins.
#pragma once

#include "data/rooms/GuestRules.h"
#include "engine/animation/StatedTween.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "wire/Guests.h"

#include <array>

namespace inn {

class SlotMachineIcon : public Component {
public:
    static SlotMachineIcon& CreateUnder(Object& parent, Vec3 localPosition);

    Ref<Sprite> SlotmachineIconSprite;
    Ref<PictureWidget> SlotmachineIconTexture;

    void Show(const ArcadeSlotSpec& symbol);
    int UniqueIndex() const { return uniqueIndex; } // of the symbol that it shows
    void SetPulsing(bool isPulsing);
    bool IsPulsing() const { return Owner().Get<ScaleTween>()->IsPlaying(); }

private:
    int uniqueIndex = 0;
};

class SlotMachineShow : public Component {
public:
    std::vector<Ref<Object>> Grid; // one for each reel; the bottom row is at its height 0

    void Init();
    void Spin(List<bool> lines);
    // Reels that have stopped before it on random symbols show it too.
    void SetResult(List<ArcadeSlotSpec> symbols);

    bool IsSpinning() const;
    SlotMachineIcon& IconAt(int reel, int row) const; // of a reel that stands

    void OnUpdate() override;

private:
    static constexpr int iconsOnAReel = GuestRules::RowCount + 1;
    struct Reel {
        std::array<Ref<SlotMachineIcon>, iconsOnAReel> Icons;
        int lastIndex = iconsOnAReel - 1; // the lowest; those before it follow upwards, round the array
        float reelDownTime = 0;
        int reelDownCnt = 0; // symbols that have gone round since its time is up
        float moveSpeed = 0; // in units of the world; 0 while it stands

        SlotMachineIcon& FromBottom(int place) const {
            return *Icons[(lastIndex - place + iconsOnAReel) % iconsOnAReel];
        }
    };

    void Wrap(int index);
    void Stop(int index);
    void ShowResult(int index);
    static void Move(const Reel& reel);
    void PulsePairs();

    std::array<Reel, GuestRules::ReelCount> reels;
    List<ArcadeSlotSpec> selectMarkSpec; // missing until the answer to this play has come
    List<bool> selectLine;
};

} // namespace inn
