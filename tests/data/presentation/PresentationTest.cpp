/*
 * Checks what is shown and heard: pictures and voices by language, speeches by personality, and
 * notices and stories in their order. The language is read from specs.Reader at each lookup, not
 * when a table is loaded, so one manager serves every language in turn. Speeches also need
 * specs.SpeechLang, which turns the name of a line into its text. Lookups that find nothing give
 * an empty text, a null pointer or -1.
 */
#include "data/SpecManagers.h"
#include "data/presentation/AssetSpecManagers.h"
#include "data/presentation/MenuSpecManagers.h"
#include "data/presentation/SoundSpecManagers.h"
#include "data/presentation/SpeechSpecManager.h"
#include "data/presentation/StorySpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;
using testing::Field;
using testing::Pointee;

class PresentationTest : public TableFixture {
protected:
    SpecManagers specs;
};

TEST_F(PresentationTest, PicturesFollowTheLanguage) {
    Write("Atlases", "Korean,English,Spanish,UniqueName\nmenu_ko,menu_en,,Menu\n");
    Write("Textures", "Korean,English,UniqueName\ntitle_ko,title_en,Title\nlogo_ko,,Logo\n");
    const AtlasAssetSpecManager atlases("Atlases");
    const TextureSpecManager textures("Textures");
    const struct {
        LanguageType Language;
        // Textures without a picture for the language fall back to English and then to Korean, so
        // the Logo is logo_ko throughout. Atlases give an empty name for Japanese and for the
        // empty Spanish cell, and only Indonesian takes the English one.
        const char *Menu, *Title, *Logo;
    } cases[] = {{LanguageType::Korean, "menu_ko", "title_ko", "logo_ko"},
                 {LanguageType::Indonesian, "menu_en", "title_en", "logo_ko"},
                 {LanguageType::Spanish, "", "title_en", "logo_ko"},
                 {LanguageType::Japanese, "", "title_en", "logo_ko"}};
    for (const auto& [language, menu, title, logo] : cases) {
        specs.Reader.Language = language;
        EXPECT_EQ(atlases.GetAtlasName("Menu"), menu) << ToText(language);
        EXPECT_EQ(textures.GetTextureName("Title"), title) << ToText(language);
        EXPECT_EQ(textures.GetTextureName("Logo"), logo) << ToText(language);
    }
    EXPECT_EQ(atlases.GetAtlasName("Map"), "");
}

TEST_F(PresentationTest, VoicesFollowTheLanguage) {
    Write("Voices", "Language,Skill,Die,Train,UniqueName\nEnglish,Ha,None,Huff,Gruff\nKorean,하,,,Gruff\n");
    const HeroVoiceSpecManager voices("Voices");
    EXPECT_EQ(voices.GetVoiceSoundSourceName("Gruff", HeroVoiceType::Skill), "Ha");
    EXPECT_EQ(voices.GetVoiceSoundSourceName("Gruff", HeroVoiceType::Train), "Huff");
    // None in the table means no sound and gives the same empty name as an unknown voice.
    EXPECT_EQ(voices.GetVoiceSoundSourceName("Gruff", HeroVoiceType::Die), "");
    EXPECT_EQ(voices.GetVoiceSoundSourceName("none", HeroVoiceType::Skill), "");
    specs.Reader.Language = LanguageType::Korean;
    EXPECT_EQ(voices.GetVoiceSoundSourceName("Gruff", HeroVoiceType::Skill), "하");
    specs.Reader.Language = LanguageType::Chinese;
    // There is no row for Chinese, and voices do not fall back to another language.
    EXPECT_EQ(voices.GetVoiceSpec("Gruff"), nullptr);
}

TEST_F(PresentationTest, HeroesSpeakByChance) {
    Write("LangSpecSpeech_Data", "UniqueName,English\nHi,Hello!\n");
    specs.SpeechLang = std::make_shared<LangSpecManager>("LangSpecSpeech_Data");
    Write("Speeches", "Personality,SpeechType,SpeechRate,Speech1,Speech3,Speech11\n"
                      "Cheerful,Walk,1,Hi,Bye,Never\nCheerful,Run,1,,,Never\n");
    const SpeechSpecManager speeches("Speeches");
    const SpeechSpec* const walk = speeches.GetSpeechSpec(SpeechType::Walk, "Cheerful");
    ASSERT_NE(walk, nullptr);
    // The gap at Speech2 is closed, so indices run over the lines that exist. Speech11 is not
    // read.
    EXPECT_THAT(walk->Speeches, ElementsAre("Hi", "Bye"));
    // At a rate of 1 the hero does speak, so the index is 0 or 1 and not -1, but which line comes
    // is left to chance.
    EXPECT_THAT(speeches.GetSpeechIndex(*walk), testing::AllOf(testing::Ge(0), testing::Le(1)));
    EXPECT_EQ(speeches.GetSpeech(*walk, 0), "Hello!");
    EXPECT_EQ(speeches.GetSpeech(*walk, -1), "");
    // This row has only a Speech11, so no line is left to choose from.
    EXPECT_EQ(speeches.GetSpeechIndex(*speeches.GetSpeechSpec(SpeechType::Run, "Cheerful")), -1);
    EXPECT_EQ(speeches.GetSpeechSpec(SpeechType::Walk, "NONE"), nullptr);
}

TEST_F(PresentationTest, ListsComeInTheirOwnOrder) {
    Write("Notices", "UniqueID,SortNumber\n1,7\n2,0\n3,2\n4,-1\n");
    // Notices with a SortNumber of 0 or less are left out, and the others come with the lowest
    // first. The manager is a temporary that lives until the check is done, so the pointers in its
    // list must not be kept.
    EXPECT_THAT(
        NoticeSpecManager("Notices").GetAllNoticeList(),
        ElementsAre(Pointee(Field(&NoticeSpec::UniqueID, 3)), Pointee(Field(&NoticeSpec::UniqueID, 1))));

    Write("Stories",
          "StageUniqueName,EntryPoint,StoryAlign,ScriptLangId\nCave,Ending,2,b\nCave,Beginning,1,x\n"
          "Cave,Ending,1,a\nMine,Ending,1,y\n");
    // Only rows with both this stage and this entry point are listed, in the order of StoryAlign,
    // so a comes before b although it stands later in the table.
    EXPECT_THAT(StoryScriptSpecManager("Stories").GetScriptList("Cave", StoryEntryPoint::Ending),
                ElementsAre(Pointee(Field(&StoryScriptSpec::ScriptLangId, "a")),
                            Pointee(Field(&StoryScriptSpec::ScriptLangId, "b"))));
}

} // namespace inn
