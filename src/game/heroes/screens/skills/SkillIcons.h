// The icons of active and passive skills, their places in templates, and the row of a hero's three:
// UI2/Hero/SkillRow. An icon is made when its place first needs it, and goes with it.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "foundation/Names.h"

#include <functional>

namespace inn {

class HeroData;
struct PassiveSkillSpec;
struct SkillSpec;

class SkillIcon : public Component {
public:
    Ref<Object> Contents;
    Ref<PictureWidget> IconTexture;
    Ref<Label> SkillLevelLabel;
    std::function<void()> OnClickedEvent; // also for a long press

    void Show() { Contents->SetActive(true); }
    void Hide() { Contents->SetActive(false); }
    void SetDefaultClickEvents(); // opens the skill's details
    void OnClicked(Object& object, bool isLongPress);
    void OnStart() override;

protected:
    void ShowLevel(int level, bool setClickHandler);
    virtual void OpenDetails() const {}

    int skillLevel = 0;
};

class StandardSkillIconHandler : public SkillIcon {
public:
    static StandardSkillIconHandler& CreateIconObjectUnder(Object& parent);

    Ref<Object> IconFrame;
    const SkillSpec* TargetSkillSpec = nullptr;

    void UpdateFrom(const SkillSpec* skillSpec, int level, bool setClickHandler); // null: an empty slot

private:
    void OpenDetails() const override;
};

class StandardPassiveSkillIconHandler : public SkillIcon {
public:
    static StandardPassiveSkillIconHandler& CreateIconObjectUnder(Object& parent);

    Ref<Object> BackgroundImage;
    Ref<Object> Fader; // veils one that the hero has yet to learn
    const PassiveSkillSpec* TargetPassiveSkillSpec = nullptr;

    void UpdateFrom(const PassiveSkillSpec& skillSpec, int level, bool setClickHandler, bool enabled);

private:
    void OpenDetails() const override;

    bool passiveEnabled = false;
};

template <class Handler> class SkillIconHolder : public Component {
public:
    Handler& Icon() {
        if (!RealIconData)
            RealIconData = &Handler::CreateIconObjectUnder(Owner());
        return *RealIconData;
    }
    void OnCreate() override { Icon(); }

private:
    Ref<Handler> RealIconData;
};

class StandardSkillIconDefaultHolder : public SkillIconHolder<StandardSkillIconHandler> {};
class StandardPassiveSkillIconDefaultHolder : public SkillIconHolder<StandardPassiveSkillIconHandler> {};

class UiWinHeroDetailUpdatorSkills : public Component {
public:
    Ref<StandardSkillIconDefaultHolder> ActiveSkillIcon;
    Ref<StandardPassiveSkillIconDefaultHolder> PassiveSkillIcon1, PassiveSkillIcon2;

    // The active one is that after the main attack, or the main attack of a hero who has no other.
    void UpdateFrom(const HeroData& heroData);
    void Clear();
};

} // namespace inn
