#include "battle/overhead/DamageTextManager.h"

#include "app/sound/GlobalEffectSoundManager.h"
#include "constants/TemplatePaths.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "heroes/HeroData.h"
#include "ui/procedures/UiProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/levels/ui/LevelBaseUI.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(DamageTextManager, Component);

namespace {

using TextType = DamageTextManager::TextType;

// In the order of DamageText::Type.
constexpr struct {
    std::string_view Name, Sprite;
    Vec2 Size;
    void (*PlaySound)(); // a critical hit has its skill's
} words[] = {
    {"TextMiss", "textmiss", {95, 34}, GlobalEffectSoundManager::PlayMissSound},
    {"TextBlock", "textblock", {134, 34}, GlobalEffectSoundManager::PlayBlockSound},
    {"TextCritical", "textcritical_y", {252, 50}, nullptr},
    {"TextImmune", "textimmune", {215, 50}, GlobalEffectSoundManager::PlayImmuneSound},
};

ScreenType CurrentView() { return MainUiConnector::Instance->CurrentView; }
const LevelData* LevelOf(const HeroData& hero) {
    return hero.Actor ? hero.Actor->ContainingLevel.get() : nullptr;
}
bool IsFriend(const HeroData& hero) { return hero.FoeType == ActorFoeType::Friend; }

// None for one who is not on the current view.
template <class Kind> Ref<Kind> MakeOver(const HeroData& hero, std::string_view path) {
    const LevelData* const level = LevelOf(hero);
    if (!level || ScreenTypeProcedure::GetScreenType(level) != CurrentView())
        return {};
    return Instantiate<Kind>(path, DamageTextManager::ParentTextureObject(hero));
}

// What hurts the player's side is always red.
std::string_view ColourLetter(TextType type, bool isFriend) {
    switch (type) {
    case TextType::Normal: return isFriend ? "r" : "w";
    case TextType::Critical: return isFriend ? "r" : "y";
    case TextType::Heal:
    case TextType::LifeDrained: return "g";
    default: return "w";
    }
}

} // namespace

void DamageTextManager::CreateText(HeroData& ownerHero, DamageText::Type textType) {
    const auto text = MakeOver<DamageText>(ownerHero, ClientConstants::PrefabLocationDamageText);
    if (!text)
        return;
    const auto& word = words[static_cast<int>(textType)];
    text->TextSprite->Name = word.Sprite;
    text->TextSprite->Size = word.Size;
    if (textType == DamageText::Type::TextCritical) {
        text->deltaY -= 0.5f;
        if (IsFriend(ownerHero))
            text->TextSprite->Name = "ui_img_battle_critical_red";
    }
    if (word.PlaySound && !hidedDamageTextScreen.contains(CurrentView()))
        word.PlaySound();
    HandOver(*text, ownerHero, word.Name, GetViewTextureDepth());
}

void DamageTextManager::CreateDamageText(HeroData& ownerHero, std::int64_t value, TextType textType) {
    if (const auto number = MakeOver<DamageNum>(ownerHero, ClientConstants::PrefabLocationDamageNum)) {
        number->SetDamage(value, ColourLetter(textType, IsFriend(ownerHero)));
        HandOver(*number, ownerHero, "Dmg", GetViewTextureDepth());
    }
}

void DamageTextManager::CreatePointText(HeroData& ownerHero, int value) {
    if (const auto number = MakeOver<DamageNum>(ownerHero, ClientConstants::PrefabLocationDamageNum)) {
        number->SetPoint(value);
        HandOver(*number, ownerHero, "Point", GetViewTextureDepth() + 1);
    }
}

void DamageTextManager::HandOver(DamageTextBase& text, HeroData& ownerHero, std::string_view name,
                                 int depth) const {
    text.Owner().SetName(std::string(name) + "-#" + std::to_string(ownerHero.InstanceID));
    text.OwnerHero = ownerHero.weak_from_this();
    text.SetDepth(depth);
    ownerHero.DamageTexts.emplace_back(text);
    if (hidedDamageTextScreen.contains(CurrentView()))
        text.SetEnabled(false);
}

// The interface of a level that is hidden would keep the text from starting, and from ending.
Object& DamageTextManager::ParentTextureObject(const HeroData& hero) {
    if (const LevelData* const level = LevelOf(hero);
        level && level->LevelUi && level->LevelUi->Owner().IsActive())
        return level->LevelUi->Owner();
    return MainViewTargetGroupController::Instance->GetCurrnetViewTexture()->Owner();
}

int DamageTextManager::GetViewTextureDepth() {
    return MainViewTargetGroupController::Instance->GetCurrnetViewTexture()->Depth;
}

} // namespace inn
