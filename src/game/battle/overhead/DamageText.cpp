#include "battle/overhead/DamageText.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "heroes/HeroData.h"
#include "ui/procedures/UiProcedure.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"

namespace inn {

BINDABLE(DamageTextBase, Component, deltaY, LifeTimeSec);
BINDABLE(DamageText, DamageTextBase, TextSprite);
BINDABLE(DamageNum, DamageTextBase, SpriteHolder);
BINDABLE(DamageTextSkillName, DamageTextBase, TextLabel);

static constexpr float lineWidth = 120, lineHeight = 44;

void DamageTextBase::OnStart() {
    if (const auto owner = OwnerHero.lock(); owner && owner->Actor && Owner().Parent()) {
        const Vec3 place = Anchor(*owner) + Vec3(0, deltaY, 0);
        Owner().SetLocalPosition(UiProcedure::WorldToMainRenderTextureRelative(Owner(), place));
        StandClear();
    }
    startedAt = Time().Now();
    Owner().DestroyAfter(LifeTimeSec);
}

bool DamageTextBase::IsInTheWayOf(const Object& text) const {
    constexpr double timeToRiseALine = 0.25;
    if (!startedAt || Time().Now() - *startedAt >= timeToRiseALine)
        return false;
    const Vec3 gap = glm::abs(Owner().LocalPosition() - text.LocalPosition());
    return gap.x < lineWidth && gap.y < lineHeight - 1;
}

void DamageTextBase::StandClear() {
    constexpr int mostLines = 8;
    const auto isInTheWay = [this](const Object* neighbour) {
        const Ref<DamageTextBase> text = neighbour->Get<DamageTextBase>();
        return text && text->IsInTheWayOf(Owner());
    };
    for (int line = 0; line < mostLines && std::ranges::any_of(Owner().Parent()->Children(), isInTheWay);
         ++line)
        Owner().SetLocalPosition(Owner().LocalPosition() + Vec3(0, lineHeight, 0));
}

void DamageTextBase::OnCompleted() {
    OnDestroy();
    Owner().Destroy();
}

// Whoever destroys it, it leaves its owner's list.
void DamageTextBase::OnDestroy() {
    if (const auto owner = OwnerHero.lock())
        std::erase_if(owner->DamageTexts, [this](const auto& text) { return !text || text.Get() == this; });
}

void DamageTextBase::SetEnabled(bool isEnabled) {
    for (const Ref<Widget>& widget : Widgets())
        widget->Owner().SetActive(isEnabled);
}

Vec3 DamageTextBase::Anchor(const HeroData& owner) const {
    const auto& boxes = owner.Actor->actionControl->boxConnector->HitBoxes;
    return boxes.empty() ? Vec3(0) : boxes.front()->Owner().Position();
}

Vec3 DamageTextSkillName::Anchor(const HeroData& owner) const {
    return owner.Actor->actionControl->boxConnector->IndicatorPos->Position();
}

// --- Numbers

void DamageNum::SetDamage(std::int64_t damage, std::string_view colorText) {
    std::vector<std::string> names;
    for (const char digit : std::to_string(damage))
        names.push_back("ui_nunber_" + std::string(colorText) + digit);
    SetRow(names, 0);
}

void DamageNum::SetPoint(int point) {
    const std::string prefix = "ui_img_Number_point_";
    std::vector<std::string> names{prefix + "plus"};
    for (const char sign : std::to_string(point) + 'p')
        names.push_back(prefix + sign);
    SetRow(names, 32);
}

void DamageNum::SetRow(const std::vector<std::string>& spriteNames, float y) {
    constexpr float overlap = 3;
    DigitSprites.clear();
    float x = 0;
    for (const std::string& name : spriteNames) {
        const Ref<Sprite> digit = Instantiate<Sprite>("UI2/DamageDigitNormal", SpriteHolder);
        digit->Name = name;
        digit->Size = digit->NaturalSize();
        digit->Owner().SetLocalPosition({x, y, 0});
        x += digit->Size.x - overlap;
        DigitSprites.push_back(digit);
    }
    for (const Ref<Sprite>& digit : DigitSprites)
        digit->Owner().SetLocalPosition(digit->Owner().LocalPosition() - Vec3(x / 2, 0, 0));
}

void DamageNum::SetDepth(int baseDepth) {
    constexpr int aboveAllMarkers = 10000;
    for (const Ref<Sprite>& digit : DigitSprites)
        digit->Depth += baseDepth + aboveAllMarkers;
}

} // namespace inn
