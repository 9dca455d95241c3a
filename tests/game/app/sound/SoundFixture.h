// The sound root with its templates, settings of the device, and few sounds: music for the title, the
// tavern and journeys, a bell and a fanfare.
#pragma once

#include "app/GlobalObjectHolder.h"
#include "app/files/SettingHolder.h"
#include "app/sound/SoundControl.h"
#include "data/SpecManagers.h"
#include "data/presentation/SoundSpecManagers.h"
#include "tests/support/EngineFixture.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

class SoundFixture : public EngineFixture {
protected:
    SoundFixture() : EngineFixture(Play::OwnContent) {
        std::filesystem::copy("content/Sound", Content.Path() / "Sound");
        Content.Write("Art/sounds.json", R"({"Sounds": {"*": ""}})"); // each a silent second
        Content.Write("tables/Music.csv", "BGMType,ResourceName\nTitle,theme\nTavern,minstrels\n"
                                          "Exploration,wanderer\nInfiniteDungeon,None\n");
        Content.Write("tables/Sounds.csv", "UniqueName,Volume,Loop,Type\ntheme,0.6,true,BGM\n"
                                           "minstrels,0.5,true,BGM\nwanderer,0.4,true,BGM\n"
                                           "ResultPopup,0.5,false,Effect\n");
        specs.BGMSpecManager = std::make_shared<BGMSpecManager>("Music");
        specs.SoundSourceSettingSpecManager = std::make_shared<SoundSourceSettingSpecManager>("Sounds");
        scene.SettingHolder = settings;
        scene.PostInitialize();
    }

    SoundControl& Root() {
        if (!scene.SoundControl) {
            scene.SoundControl = Instantiate("Sound/SoundControl")->Get<SoundControl>();
            Frame();
        }
        return *scene.SoundControl;
    }
    void LoadMusic() {
        const RoutineHandle loading = Root().Start(Root().BGMManager.LoadBGMs());
        Advance(0.5);
        EXPECT_FALSE(loading.IsRunning());
    }

    SpecManagers specs;
    MainUiConnector& interface = Object::Make("Interface").Add<MainUiConnector>();
    GlobalObjectHolder& scene = Object::Make("GlobalObjects").Add<GlobalObjectHolder>();
    SettingHolder& settings = Object::Make("Settings").Add<SettingHolder>();
};

} // namespace inn
