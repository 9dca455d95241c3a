// A word or number that floats up from a fighter. It takes its place once, lives half a second of the game
// and is listed in its owner's DamageTexts meanwhile. DamageTextManager makes them.
//
// One that comes right after another at the same place stands a line above that, so that both can be read.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <cstdint>
#include <memory>
#include <optional>

namespace inn {

class HeroData;

class DamageTextBase : public Component {
public:
    std::weak_ptr<HeroData> OwnerHero;
    float deltaY = 0; // above the owner's anchor, in units of the world
    float LifeTimeSec = 0.5f;

    // A text that is not shown ages all the same.
    void SetEnabled(bool isEnabled);
    virtual void SetDepth(int baseDepth) = 0; // adds it to that of its template
    void OnCompleted();                       // its end

    void OnStart() override;
    void OnDestroy() override;

protected:
    virtual std::vector<Ref<Widget>> Widgets() const = 0;
    virtual Vec3 Anchor(const HeroData& owner) const; // of one who has an actor: the middle of its body

private:
    bool IsInTheWayOf(const Object& text) const;
    void StandClear();

    std::optional<double> startedAt;
};

class DamageText : public DamageTextBase {
public:
    NAMED_MEMBER_ENUM(Type, TextMiss, TextBlock, TextCritical, TextImmune);

    Ref<Sprite> TextSprite;

    void SetDepth(int baseDepth) override { TextSprite->Depth += baseDepth; }

private:
    std::vector<Ref<Widget>> Widgets() const override { return {TextSprite}; }
};

class DamageNum : public DamageTextBase {
public:
    Ref<Object> SpriteHolder;
    std::vector<Ref<Sprite>> DigitSprites;

    void SetDamage(std::int64_t damage, std::string_view colorText); // "r", "w", "g" or "y"
    void SetPoint(int point);
    void SetDepth(int baseDepth) override;

private:
    std::vector<Ref<Widget>> Widgets() const override { return {DigitSprites.begin(), DigitSprites.end()}; }
    void SetRow(const std::vector<std::string>& spriteNames, float y);
};

// --- Not used by the game yet

// Over the head.
class DamageTextSkillName : public DamageTextBase {
public:
    Ref<Label> TextLabel;

    void SetDepth(int baseDepth) override { TextLabel->Depth += baseDepth; }

private:
    std::vector<Ref<Widget>> Widgets() const override { return {TextLabel}; }
    Vec3 Anchor(const HeroData& owner) const override;
};

} // namespace inn
