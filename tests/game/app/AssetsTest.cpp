/*
 * Exercises the lookup of textures, animation clips, atlases and effects against small content
 * files that the tests write themselves. A common fixture holds the pictures, the spec managers
 * and a host that runs the loading coroutines. Clip packages are there as soon as the host has
 * started them, whereas atlases and effects need Advance before they can be seen. Failures are
 * checked through the reports and log lines that the fixture collects.
 */
#include "app/assets/AtlasLoader.h"
#include "app/assets/EffectLoader.h"
#include "app/assets/Textures.h"

#include "app/assets/AssetManagers.h"
#include "app/effects/EffectCache.h"
#include "data/SpecManagers.h"
#include "data/presentation/AssetSpecManagers.h"
#include "engine/platform/DataFolder.h"
#include "engine/resources/Resources.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>

namespace inn {

class Assets : public TableFixture {
protected:
    // The widths differ so that a test can tell by the number alone which picture it was given.
    Assets() {
        Content.Write("Art/a.json", R"({"Pictures": {"sale_en": {"Size": 20}, "sale_ko": {"Size": 30},
                                                     "face_ella": {"Size": 40}}})");
    }

    SpecManagers specs;
    RoutineHost& host = Object::Make("Host").Add<RoutineHost>();
};

// --- Textures

TEST_F(Assets, TexturesSpeakTheReadersLanguage) {
    // The table writes Sale_EN where the atlas has sale_en, so the lookup must ignore letter case
    // to arrive at width 20.
    Write("AssetSpec_texture", "UniqueName,English,Korean\nSale,Sale_EN,Sale_KO\n");
    specs.TextureSpec = std::make_shared<TextureSpecManager>("AssetSpec_texture");
    EXPECT_EQ(LoadTexture("Sale")->Width, 20);
    // The language is consulted at each lookup: the same name now leads to sale_ko and width 30,
    // without the table being read again.
    specs.Reader.Language = LanguageType::Korean;
    EXPECT_EQ(LoadTexture("Sale")->Width, 30);
    // This name is in no row of the table, so it is taken as the name of the picture itself.
    EXPECT_EQ(LoadIcon("Face_Ella")->Width, 40);

    EXPECT_EQ(LoadIcon("Face_Nobody"), nullptr);
    EXPECT_EQ(LoadIcon("Face_Nobody"), nullptr) << "Nobody waits for the first to come.";
    EXPECT_EQ(TakeReports().size(), 2u);
}

// --- Packages

TEST_F(Assets, PackagesComeFromTheDataFolderAndAreShared) {
    DataFolder& folder = *engine.Platform().Data;
    // The file name is in lower case and has no extension; both spellings of the actor below have
    // to find it.
    folder.Write("knight", R"({"Bow_01": {"Length": 2}})");
    std::vector<NamedClip> clips;
    for (const char* const actor : {"Knight", "KNIGHT", "Nobody"})
        host.Start(AnimResourceManager::GetAnimations(actor, &clips));
    // Knight and KNIGHT each append one clip and Nobody appends none, which makes two entries that
    // share a single Clip.
    ASSERT_EQ(clips.size(), 2u);
    EXPECT_EQ(clips[0].Clip, clips[1].Clip);

    // A weak pointer, since a shared one would itself count as a user and keep the clip alive.
    const std::weak_ptr<const Clip> bow = clips[0].Clip;
    // In the first round one entry is still in the vector, so unloading must leave the clip alive;
    // in the second the last is gone and the clip goes with it.
    for (const bool isLastUser : {false, true}) {
        clips.pop_back();
        AnimResourceManager::UnloadAnimation("Knight");
        EXPECT_EQ(bow.expired(), isLastUser);
    }

    folder.Write("witch", "{ damaged");
    // A damaged package is reported even with checkNull off, while for a missing one the test sets
    // the flag to get a report.
    for (const auto& [name, checkNull] : {std::pair{"witch", false}, {"nobody", true}}) {
        host.Start(AssetResourceLoader::LoadAllAssets(&clips, name, checkNull));
        EXPECT_THAT(TakeReports(), testing::Contains(testing::HasSubstr(name)));
    }
    EXPECT_TRUE(clips.empty());
}

// --- Atlases

class Atlases : public Assets {
protected:
    Atlases() {
        Write("AssetSpec_atlas", "LoadByDefault,IsSynopOnly,AffiliatedEvent,UniqueName,English\n"
                                 "true,,,Main,main_en\n"
                                 ",,GoldBoost,Sale,sale_en\n"
                                 "true,true,,Story,story_en\n"
                                 "true,,,Unlisted,unlisted_en\n");
        specs.AtlasSpec = std::make_shared<AtlasAssetSpecManager>("AssetSpec_atlas");
        // Unlisted has a row in the table but gets no file, which provides the one failure the
        // first test expects.
        for (const char* const atlas : {"Main/main_en", "Sale/sale_en", "Story/story_en"})
            Content.Write("Atlas/" + std::string(atlas) + ".json", R"(["face_ella"])");
    }

    // From an hour ago, for so many hours.
    static Record<EventInfo> GoldBoost(double hours) {
        // With the start an hour back, 0.5 gives an event that ended half an hour ago and 2 gives
        // one that runs for another hour.
        const UTCDateTime begin = TimeManager::Now().AddHours(-1);
        return EventInfo{.GoldBoostEventInfo =
                             EventTimeInfo{.EventBeginTime = begin, .EventEndTime = begin.AddHours(hours)}};
    }

    AtlasLoader loader;
};

TEST_F(Atlases, ThoseOfEveryDayAreLoadedAtTheStart) {
    int loaded = 0;
    int done = 0;
    loader.OnUIAssetLoadDone += [&] { ++done; };
    // The event is already over, so Sale has no reason to be loaded here.
    host.Start(loader.LoadAtlasAssetsCoroutine(GoldBoost(0.5), [&] { ++loaded; }));
    EXPECT_FALSE(loader.UIAssetLoadDone);
    Advance(0.2);
    EXPECT_TRUE(loader.UIAssetLoadDone);
    EXPECT_EQ(done, 1);
    // The callback comes twice although, of the atlases that have a file, just Main is loaded: a
    // failure does not hold up the end.
    EXPECT_EQ(loaded, 2);
    EXPECT_THAT(TakeReports(), testing::ElementsAre(testing::HasSubstr("failed to load atlas:Unlisted")));
    EXPECT_TRUE(loader.IsLoaded("Main"));
    EXPECT_FALSE(loader.IsLoaded("Sale"));
    EXPECT_FALSE(loader.IsLoaded("Story"));
}

TEST_F(Atlases, ThoseOfAnEventComeAndGoWithIt) {
    const auto reload = [&](double hours) {
        host.Start(loader.ReloadEventAtlas(GoldBoost(hours)));
        Advance(0.2);
    };
    reload(2);
    EXPECT_TRUE(loader.IsLoaded("Sale"));
    // Reloading for an event leaves the everyday atlases to LoadAtlasAssetsCoroutine.
    EXPECT_FALSE(loader.IsLoaded("Main"));
    reload(0.5);
    EXPECT_FALSE(loader.IsLoaded("Sale"));
}

// --- Effects

TEST_F(Assets, EffectsAreLoadedAheadOfTheirUse) {
    Content.Write("Effects/Prefabs/Common/Heal.template.json", "{}");
    EffectLoader effects;
    // "None" and the empty path stand for no effect and pass without a report; Common/Gone is a
    // real request for a missing file.
    for (const char* const path : {"Common/Heal", "None", "", "Common/Gone"})
        host.Start(effects.LoadEffect(path));
    // Asked before any time has passed, the loader returns nothing and writes one log line instead
    // of waiting.
    EXPECT_FALSE(effects.GetEffect("Common/Heal"));
    EXPECT_EQ(TakeLog().size(), 1u);

    Advance(0.2);
    EXPECT_EQ(TakeReports().size(), 1u) << "Only one was asked for that is missing.";
    EXPECT_EQ(effects.GetEffect("Common/Heal")->Name(), "Heal(Clone)");
    EXPECT_FALSE(effects.GetEffect("Common/Gone"));
}

TEST_F(Assets, EffectsWithATimerAreUsedAgain) {
    Content.Write("Spark.template.json", R"({"EffectDestroyTimer": {"Time": 1}})");
    PrefabContainer spark;
    host.Start(PrefabResourceManager::GetPrefab(&spark, "Spark"));
    Advance(0.1);
    EffectCache& cache = Object::Make("Cache").Add<EffectCache>();
    const Ref<Object> first = cache.GetNewInstance("Common/Spark", *spark.Prefab);
    Advance(0.8);
    // Released after 0.8 of its 1 second, so the object is still alive and can be handed out
    // again.
    cache.ReleaseEffect(first->Get<EffectDestroyTimer>());
    EXPECT_EQ(cache.GetNewInstance("Common/Spark", *spark.Prefab), first);
    // The first is in use once more, so this request has to get a different object.
    EXPECT_NE(cache.GetNewInstance("Common/Spark", *spark.Prefab), first);
    // Reuse starts the timer afresh: 0.8 + 0.8 would be past 1 second, yet the object lives. The
    // next 0.3 bring it to 1.1 since its reuse, and it is destroyed.
    Advance(0.8);
    EXPECT_TRUE(first && first->IsActive());
    Advance(0.3);
    EXPECT_FALSE(first);
}

} // namespace inn
