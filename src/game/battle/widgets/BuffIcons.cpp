/*
 * Shows a character's running buffs in a row of icons and darkens each as its time passes. Follow
 * pairs icons and buffs by their place in the list, has UpdateBuffIcon fill an icon whose spec
 * differs from the buff's, and then sets its shade. An icon remembers the spec it shows, and this
 * pointer decides whether it must be filled anew. When a buff's time is up, RemoveBuffIcon moves
 * the later icons forward by one.
 */
#include "battle/widgets/BuffIcons.h"

#include "app/GameInstance.h"
#include "app/assets/Textures.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "data/skills/BuffSpec.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "engine/core/Bindable.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "foundation/log/DebugQuorv.h"
#include "world/actors/HeroActor.h"

namespace inn {

BINDABLE(BuffIcon, Component, Icon, Shade);
BINDABLE(BuffIconGroupControl, Component, BuffIcons);

// --- One icon

float BuffIcon::RemainingShare() const { return 1 - Shade->Fill; }

void BuffIcon::Init() {
    BuffOff();
    Owner().SetActive(true);
}

void BuffIcon::Clear() {
    BuffOff();
    Owner().SetActive(false);
}

void BuffIcon::BuffOn(const BuffSpec& buffSpec) {
    shown = &buffSpec;
    Icon->Owner().SetActive(true);
    Shade->Fill = 0;
    SetIconTexutre(buffSpec.IconName);
}

// Hides the picture but leaves the icon's own object active, so it keeps its place. With shown at
// null, the next buff here counts as new.
void BuffIcon::BuffOff() {
    shown = nullptr;
    Icon->Owner().SetActive(false);
}

// Copies the picture as it is, without loading it again. As the spec comes along too, the next
// comparison finds the icon already filled.
void BuffIcon::TakeOver(const BuffIcon& other) {
    shown = other.shown;
    Icon->Owner().SetActive(shown != nullptr);
    Icon->Picture = other.Icon->Picture;
    Shade->Fill = other.Shade->Fill;
}

// Without a name the icon keeps the picture it had, and a warning is logged.
void BuffIcon::SetIconTexutre(std::string_view textureName) {
    if (SpecItemStringNullChecker::isNone(textureName))
        return DebugQuorv::LogWarning("Buff IconName is None!");
    Icon->Picture = LoadIcon(textureName);
}

bool BuffIcon::UpdateTime(float deltaTime, const BuffInstance& buffInstance) {
    // Takes this frame's time off in advance. With 4 of 10 seconds left after that, the shade
    // fills 0.6. Once the time is up the shade stays as it was, and the caller removes the icon.
    const float remainTime = buffInstance.RemainTime() - deltaTime;
    if (remainTime > 0)
        Shade->Fill = 1 - remainTime / buffInstance.buffSpec->Duration;
    return remainTime <= 0;
}

// --- The row

void BuffIconGroupControl::Init(const HeroData* hero) {
    for (const Ref<BuffIcon>& icon : BuffIcons)
        hero ? icon->Init() : icon->Clear();
}

void BuffIconGroupControl::Follow(const HeroActor& bearer, float deltaTime) {
    const auto& buffs = bearer.buffControl->BuffList;
    for (std::size_t index = 0; index < BuffIcons.size(); ++index) {
        if (index < buffs.size())
            UpdateBuffIcon(static_cast<int>(index), *buffs[index], deltaTime);
        else
            BuffIcons[index]->BuffOff();
    }
}

void BuffIconGroupControl::UpdateBuffIcon(int index, const BuffInstance& buffInstance, float deltaTime) {
    BuffIcon& icon = *BuffIcons.at(index);
    // Compares specs, not instances: another buff of the same spec in this place keeps the
    // picture, and only the shade changes.
    if (icon.Shown() != buffInstance.buffSpec)
        AddBuffIcon(index, *buffInstance.buffSpec);
    if (icon.UpdateTime(deltaTime, buffInstance))
        RemoveBuffIcon(index);
}

void BuffIconGroupControl::AddBuffIcon(int index, const BuffSpec& buffSpec) {
    if (buffSpec.BuffType != BuffType::Debuff)
        BuffIcons.at(index)->BuffOn(buffSpec);
}

// Goes from front to back, so each icon is read before it is overwritten: removing the first of A,
// B, C leaves B, C, C, and switching off the last then leaves B, C.
void BuffIconGroupControl::RemoveBuffIcon(int index) {
    for (std::size_t next = index + 1; next < BuffIcons.size(); ++next)
        BuffIcons[next - 1]->TakeOver(*BuffIcons[next]);
    BuffIcons.back()->BuffOff();
}

} // namespace inn
