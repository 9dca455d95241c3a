#include "app/account/EventProcedure.h"
#include "app/sound/EffectSoundManager.h"
#include "tests/game/app/sound/SoundFixture.h"

namespace inn {

class EffectSounds : public SoundFixture {
protected:
    void Load() { Root().GlobalEffectSoundManager->Init(events); }
    // How many sounds are on their way.
    int Sounding() const {
        int count = 0;
        for (const Ref<SoundSource>& source : engine.FindComponents<SoundSource>())
            count += source->IsPlaying() && !source->Loops && !source->IsMuted;
        return count;
    }

    EventProcedure events;
};

TEST_F(EffectSounds, AreHeardSideBySideAndGoWhenTheyHaveEnded) {
    Load();
    const auto count = engine.FindComponents<SoundSource>().size();
    events.AccountLevelUp(2);
    Advance(0.5);
    GlobalEffectSoundManager::PlayResultPopUpSound();
    GlobalEffectSoundManager::PlayResultPopUpSound();
    EXPECT_EQ(Sounding(), 3);
    Advance(0.7);
    EXPECT_EQ(Sounding(), 2);
    Advance(0.5);
    EXPECT_EQ(engine.FindComponents<SoundSource>().size(), count);
}

TEST_F(EffectSounds, AreNotHeardWhileTheyAreSwitchedOff) {
    Load();
    settings.SetSettingValue(SettingTypes::EffectSound, 0);
    SoundSource& coin = *Root().UiSoundManager->Coin10;
    GlobalEffectSoundManager::PlayResultPopUpSound();
    UiSoundManager::PlayGold(11);
    EXPECT_EQ(Sounding(), 0);
    EXPECT_TRUE(coin.IsPlaying()); // and is heard from the moment they are switched on

    settings.SetSettingValue(SettingTypes::EffectSound, 1);
    EXPECT_TRUE(coin.PlayMusicOneShotUnder(Root().Owner()));
    EXPECT_EQ(Sounding(), 1);
}

TEST_F(EffectSounds, AreBuiltByTheirSettings) {
    std::string built;
    for (const char* const name : {"ResultPopup", "None", "", "unheard_of"})
        if (const auto source = EffectSoundManager::InitEffectSoundSource(Root().Owner(), name))
            built += source->Owner().Name() + Format(" {0:0.0} ", source->Volume);
    EXPECT_EQ(built, "ResultPopup 0.5 unheard_of 1.0 ");
}

TEST_F(EffectSounds, AreSilentWhereTheirTemplateIsMissing) {
    std::filesystem::remove(Content.Path() / "Sound/EffectSoundSource.template.json");
    Load();
    GlobalEffectSoundManager::PlayResultPopUpSound();
    EXPECT_EQ(Sounding(), 0);
    EXPECT_FALSE(TakeReports().empty());
}

TEST_F(EffectSounds, AreHeardFromWhereThePlayerLooks) {
    const auto put = [](Vec3 place) {
        Object& object = Object::Make("Thing");
        object.SetPosition(place);
        return Ref(object);
    };
    SoundControl& root = Root();
    root.InnCamera = put({1, 10, -30});
    root.DungeonCamera = put({200, 9, -8});
    root.InnLvBase = put({0, 0, 3});
    root.DungeonLvBase = put({200, 1, 0});

    for (const auto& [view, ear] : {std::pair{ScreenType::Inn, Vec3(1, 10, 3)},
                                    {ScreenType::ScenarioDungeon, Vec3(200, 3.5f, -8)},
                                    {ScreenType::Exploration, Vec3(1, 3.5f, -30)}}) {
        interface.CurrentView = view;
        root.OnSwipeInEnd(view);
        Frame();
        EXPECT_EQ(root.Owner().Position(), ear);
    }
}

class SoundsOfTheGame : public EngineFixture {};

TEST_F(SoundsOfTheGame, AreAllInTheTable) {
    const SoundSourceSettingSpecManager settings("SoundSpec_Settings");
#define AS_NAME(operation, sound) sound,
    for (const char* const name : {GLOBAL_SOUNDS(AS_NAME)})
#undef AS_NAME
        EXPECT_TRUE(settings.FindByName(name)) << name;
}

} // namespace inn
