#include "facilities/gameroom/slotmachine/SlotMachineShow.h"

#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/rooms/ArcadeSpecManagers.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"

#include <algorithm>

namespace inn {

using namespace GuestRules;

BINDABLE(SlotMachineIcon, Component, SlotmachineIconSprite, SlotmachineIconTexture);
BINDABLE(SlotMachineShow, Component, Grid);

namespace {

constexpr float basicMoveSpeed = 4, reductionRatio = 0.97f;
constexpr float iconHeightSize = 100;
constexpr float firstReelDownMaxCnt = 0.5f; // each further reel spins as much longer

// The last two of the table never pass by.
const ArcadeSlotSpec& RandomSymbol() {
    const auto symbols = Specs().ArcadeSlotSpec->Rows();
    return symbols[SharedRandom().Next(static_cast<int>(symbols.size()) - 2)];
}

float HeightOf(const SlotMachineIcon& icon) { return icon.Owner().LocalPosition().y; }
void SetHeight(SlotMachineIcon& icon, float height) { icon.Owner().SetLocalPosition({0, height, 0}); }

} // namespace

// --- A symbol

SlotMachineIcon& SlotMachineIcon::CreateUnder(Object& parent, Vec3 localPosition) {
    SlotMachineIcon& icon =
        *Instantiate<SlotMachineIcon>("UI2/Window/GameRoom/GameRoomGame/SlotMachine/SlotmachineIcon", parent);
    icon.Owner().SetLocalPosition(localPosition);
    return icon;
}

void SlotMachineIcon::Show(const ArcadeSlotSpec& symbol) {
    constexpr int lastWithAPicture = 6; // a face and five items; the others are sprites
    uniqueIndex = symbol.UniqueIndex;
    const bool isPicture = uniqueIndex <= lastWithAPicture;
    SlotmachineIconTexture->Picture = isPicture ? LoadIcon(symbol.IconName) : nullptr;
    SlotmachineIconSprite->Name = isPicture ? "" : symbol.IconName.Value();
}

void SlotMachineIcon::SetPulsing(bool isPulsing) {
    ScaleTween& pulse = *Owner().Get<ScaleTween>();
    isPulsing ? pulse.Play() : pulse.Rewind();
}

// --- The reels

void SlotMachineShow::Init() {
    for (int index = 0; index < ReelCount; ++index)
        for (int slot = 0; slot < iconsOnAReel; ++slot) {
            const float height = iconHeightSize * static_cast<float>(RowCount - slot);
            reels[index].Icons[slot] = SlotMachineIcon::CreateUnder(*Grid.at(index), {0, height, 0});
            reels[index].Icons[slot]->Show(RandomSymbol());
        }
}

void SlotMachineShow::Spin(List<bool> lines) {
    selectLine = std::move(lines);
    selectMarkSpec = {};
    for (Reel& reel : reels) {
        reel.moveSpeed = basicMoveSpeed;
        reel.reelDownTime = 0;
        reel.reelDownCnt = 0;
    }
}

void SlotMachineShow::SetResult(List<ArcadeSlotSpec> symbols) {
    selectMarkSpec = std::move(symbols);
    for (int index = 0; index < ReelCount; ++index)
        if (reels[index].moveSpeed == 0)
            ShowResult(index);
}

bool SlotMachineShow::IsSpinning() const {
    return std::ranges::any_of(reels, [](const Reel& reel) { return reel.moveSpeed > 0; });
}

SlotMachineIcon& SlotMachineShow::IconAt(int reel, int row) const {
    return reels.at(reel).FromBottom(RowCount - 1 - row);
}

void SlotMachineShow::OnUpdate() {
    for (int index = 0; index < ReelCount; ++index) {
        const Reel& reel = reels[index];
        if (reel.moveSpeed > 0 && HeightOf(reel.FromBottom(0)) < -iconHeightSize)
            Wrap(index);
        if (reel.moveSpeed > 0)
            Move(reel);
    }
}

void SlotMachineShow::Wrap(int index) {
    Reel& reel = reels[index];
    const float reelDownMaxTime = firstReelDownMaxCnt * static_cast<float>(index + 1);
    reel.reelDownTime += Time().Delta();
    if (reel.reelDownTime > reelDownMaxTime)
        ++reel.reelDownCnt;
    if (reel.reelDownTime > reelDownMaxTime / 2)
        reel.moveSpeed *= reductionRatio;

    SlotMachineIcon& icon = reel.FromBottom(0);
    SetHeight(icon, HeightOf(reel.FromBottom(iconsOnAReel - 1)) + iconHeightSize);
    reel.lastIndex = (reel.lastIndex + iconsOnAReel - 1) % iconsOnAReel;
    if (reel.reelDownCnt > RowCount)
        Stop(index);
    else if (reel.reelDownCnt == 0 || selectMarkSpec.IsEmpty())
        icon.Show(RandomSymbol());
    else
        icon.Show(selectMarkSpec[CellOf(index, RowCount - reel.reelDownCnt)]);
}

void SlotMachineShow::Move(const Reel& reel) {
    for (const Ref<SlotMachineIcon>& icon : reel.Icons) {
        // One symbol goes round in a frame: a slow frame must not leave the reel empty.
        const float limit = HeightOf(*icon) - iconHeightSize;
        icon->Owner().SetPosition(icon->Owner().Position() - Vec3(0, reel.moveSpeed * Time().Delta(), 0));
        SetHeight(*icon, std::max(HeightOf(*icon), limit));
    }
}

void SlotMachineShow::Stop(int index) {
    reels[index].moveSpeed = 0;
    for (int place = 0; place < iconsOnAReel; ++place)
        SetHeight(reels[index].FromBottom(place), iconHeightSize * static_cast<float>(place));
    ShowResult(index);
    if (index == 1)
        PulsePairs();
    else if (index == 2)
        for (const Reel& reel : reels)
            for (const Ref<SlotMachineIcon>& icon : reel.Icons)
                icon->SetPulsing(false);
}

void SlotMachineShow::ShowResult(int index) {
    for (int row = 0; row < RowCount && !selectMarkSpec.IsEmpty(); ++row)
        IconAt(index, row).Show(selectMarkSpec[CellOf(index, row)]);
}

// While the last reel spins, the chosen lines that it can still complete.
void SlotMachineShow::PulsePairs() {
    for (int line = 0; line < std::ssize(PayLines) && !selectMarkSpec.IsEmpty(); ++line) {
        SlotMachineIcon& first = IconAt(0, PayLines[line][0]);
        SlotMachineIcon& second = IconAt(1, PayLines[line][1]);
        if (selectLine[line] && first.UniqueIndex() == second.UniqueIndex()) {
            first.SetPulsing(true);
            second.SetPulsing(true);
        }
    }
}

} // namespace inn
