/*
 * Builds scripts from text files in two passes. Gather collects statement lines, labels and
 * settings from the main file and then from its includes; AddStatement afterwards parses the
 * collected lines, when jumps can already look up labels further down. The member place follows
 * the line in hand, so that each noted mistake can say where it arose. Exceptions thrown on the
 * way are caught in Read, which then gives no script.
 */
#include "tactics/script/TacticsSpecLoader.h"

#include "engine/resources/Resources.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/Unicode.h"
#include "tactics/keywords/Keywords.h"
#include "tactics/script/TacticsSpecManager.h"

#include <filesystem>
#include <set>
#include <sstream>
#include <stdexcept>

namespace inn {

namespace {

constexpr std::string_view folder = "Tactics";
constexpr std::string_view ending = ".txt";

// Reads one script: first its lines and those of its includes, so that all labels are known, then their
// words.
class ScriptReader {
public:
    ScriptReader(std::string_view name, std::vector<std::string>& mistakes) : mistakes(mistakes) {
        script.UniqueName = name;
    }

    std::optional<Tactics> Read() {
        try {
            Gather(script.UniqueName, true);
            // A header gives no script and notes no mistake for it. Its own includes and
            // statements are not parsed.
            if (script.FileType == TacticsFileType::Header)
                return {};
            for (const Line& include : includes) {
                // Points at the include line, so that a missing file is reported where it was
                // asked for.
                place = include.Place;
                Gather(include.Text, false);
            }
            for (const Line& line : statements)
                if (!AddStatement(line))
                    return {};
            // Moves the script out of the reader, so a reader serves for one Read.
            return std::move(script);
        } catch (const std::exception& error) {
            LoggerYelt::Error("[Tactics] Failed to load : " + script.UniqueName);
            Note(error.what());
            return {};
        }
    }

private:
    struct Line {
        std::string Text;
        std::string Place; // "Tactics/Name.txt:12"
    };

    void Gather(std::string_view name, bool isMainFile) {
        const std::string file = Format("{0}/{1}{2}", folder, name, ending);
        const std::optional<std::string> bytes = Files().Bytes(file);
        if (!bytes)
            throw std::runtime_error("There is no " + file);
        std::istringstream text(*bytes);
        int number = 0;
        for (std::string written; std::getline(text, written);) {
            // Blank lines and remarks are counted before they are skipped, so the number matches
            // the line in the file.
            place = Format("{0}:{1}", file, ++number);
            const std::string_view line = Trim(written);
            if (line.empty() || line.starts_with('#'))
                continue;
            if (line.starts_with('>')) {
                // The settings of an included file are ignored, and so are its own includes: they
                // are followed one level deep.
                if (isMainFile)
                    Load_MetaCommands(line);
            } else if (line.ends_with(':')) {
                // A label holds the index of the statement that comes next. After two statements
                // "Loop:" stands for 2, the third one counted from zero. Includes add to the same
                // list and labels, so a name used again there replaces the earlier index.
                labels[std::string(line.substr(0, line.size() - 1))] = static_cast<int>(statements.size());
            } else {
                statements.push_back({std::string(line), place});
            }
        }
    }

    void Load_MetaCommands(std::string_view line) {
        // Parentheses do not separate here, unlike in statements, and remain part of the words.
        TacticsLexer words = TacticsLexer::CreateFrom(line, ", \t");
        const std::string_view command = words.NextToken();
        if (command == ">ReevaluationInS")
            script.ReevaluationInS = words.NextFloat();
        else if (command == ">SuccessType")
            script.SuccessType = words.NextEnum<TacticsReturn>();
        else if (command == ">StandType")
            script.StandType = words.NextEnum<ActorStandType>();
        else if (command == ">FileType")
            script.FileType = words.NextEnum<TacticsFileType>();
        else if (command == ">Include")
            includes.push_back({words.NextName(), place});
        else if (command != ">Name" && command != ">Desc")
            Complain(Format("[Tactics] {0} : unrecognized metacommand({1})", script.UniqueName, command));
    }

    // False where the script is spoilt.
    bool AddStatement(const Line& line) {
        place = line.Place;
        TacticsLexer words = TacticsLexer::CreateFrom(line.Text);
        ConditionPtr condition = CreateCondition(words);
        // The condition has taken its own words by now, so the next one must name the action.
        const ActionKeyword* const action = condition ? FindActionKeyword(words.NextToken()) : nullptr;
        if (action)
            script.AddStatement({std::move(condition), action->Parse(labels, words)});
        else if (condition)
            words.Mistakes.push_back("Failed to Action class : '" + std::string(words.LastToken()));
        // Mistakes that the keywords collected are reported but do not spoil the script. Only a
        // missing condition or an unknown action does.
        for (const std::string& mistake : words.Mistakes)
            Complain(mistake);
        return action != nullptr;
    }

    void Complain(const std::string& mistake) {
        LoggerYelt::Error(mistake);
        Note(mistake);
    }

    void Note(std::string_view mistake) {
        // The list belongs to the caller and keeps the text even when the script is dropped.
        LoggerYelt::Log(mistakes.emplace_back(Format("{0}: {1}", place, mistake)));
    }

    Tactics script;
    TacticsLabels labels;
    std::vector<Line> statements, includes;
    std::string place; // of the line in hand
    std::vector<std::string>& mistakes;
};

} // namespace

void TacticsSpecLoader::LoadFromFiles(TacticsSpecManager& manager) {
    // The set sorts the names, so scripts load, and mistakes are listed, in the same order
    // whatever order the folder gives.
    std::set<std::string> names;
    std::error_code withoutFolder;
    // With the error code a missing folder gives an empty range instead of an exception, and no
    // scripts are loaded.
    for (const auto& file : std::filesystem::directory_iterator(Files().Content() / folder, withoutFolder))
        if (file.path().extension() == ending)
            names.insert(file.path().stem().string());
    for (const std::string& name : names)
        if (std::optional<Tactics> script = LoadFromTextAsset(name, manager.Mistakes))
            manager.TacticsNameMap.insert_or_assign(name, std::move(*script));
}

std::optional<Tactics> TacticsSpecLoader::LoadFromTextAsset(std::string_view name,
                                                            std::vector<std::string>& mistakes) {
    return ScriptReader(name, mistakes).Read();
}

} // namespace inn
