// The buffs of one character as a row of icons, over which a shade creeps as their time runs out. Debuffs
// have none. Its owner, a skill button or a boss's life meter, calls Follow in every frame. Template
// "UI2/Battle/BuffIcons".
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <vector>

namespace engine {
class PictureWidget;
class Sprite;
} // namespace engine

namespace inn {

class BuffInstance;
class HeroActor;
class HeroData;
struct BuffSpec;

class BuffIcon : public Component {
public:
    const BuffSpec* Shown() const { return shown; } // null while it is off
    float RemainingShare() const;

    void Init();  // there, and empty
    void Clear(); // not there
    void BuffOn(const BuffSpec& buffSpec);
    void BuffOff();
    void TakeOver(const BuffIcon& other);
    bool UpdateTime(float deltaTime, const BuffInstance& buffInstance); // true when its time is up

private:
    void SetIconTexutre(std::string_view textureName);

    Ref<PictureWidget> Icon;
    Ref<Sprite> Shade;
    const BuffSpec* shown = nullptr;
};

class BuffIconGroupControl : public Component {
public:
    std::vector<Ref<BuffIcon>> BuffIcons;

    void Init(const HeroData* hero); // without one it is not there
    // The next for each of its buffs; the other icons go off.
    void Follow(const HeroActor& bearer, float deltaTime);
    void UpdateBuffIcon(int index, const BuffInstance& buffInstance, float deltaTime);
    void AddBuffIcon(int index, const BuffSpec& buffSpec);
    void RemoveBuffIcon(int index); // those behind it close the gap
};

} // namespace inn
