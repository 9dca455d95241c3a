#include "ui/texts/BBCodeProcedure.h"

#include "engine/ui/Label.h"

#include <cstdio>

namespace inn {

namespace {

constexpr std::string_view end = "[-]";

void Erase(std::string& text, std::string_view part) {
    for (auto at = text.find(part); at != text.npos; at = text.find(part, at))
        text.erase(at, part.size());
}

} // namespace

std::string BBCodeProcedure::GetBBCodeWithSqureBracket(BBCodeType type) {
    const std::string_view code = GetBBCode(type);
    return code.empty() ? "" : "[" + std::string(code) + "]";
}

std::string BBCodeProcedure::SetBBCode(BBCodeType type, std::string_view text) {
    return SetBBCode(GetBBCodeWithSqureBracket(type), text);
}

std::string BBCodeProcedure::SetBBCode(std::string_view code, std::string_view text) {
    return code.empty() ? std::string(text) : std::string(code).append(text).append(end);
}

std::optional<BBCodeType> BBCodeProcedure::GetBBCodeTypeInTheString(std::string_view str) {
    for (const EnumInfo::Member& member : InfoOf<BBCodeType>().Members()) {
        const auto type = static_cast<BBCodeType>(member.Value);
        if (str.find(GetBBCodeWithSqureBracket(type)) != str.npos)
            return type;
    }
    return {};
}

std::string BBCodeProcedure::RemoveBBCode(std::string str) {
    Erase(str, end);
    for (const EnumInfo::Member& member : InfoOf<BBCodeType>().Members())
        if (const auto type = static_cast<BBCodeType>(member.Value); type != BBCodeType::DarkRed)
            Erase(str, GetBBCodeWithSqureBracket(type));
    return str;
}

void BBCodeProcedure::ReconfigureBBCodeWithinColor(Label& msgLabel) {
    if (!GetBBCodeTypeInTheString(msgLabel.Text))
        return;
    msgLabel.Text = AddColorExceptBBCodedString(msgLabel.Tint, msgLabel.Text);
    msgLabel.Tint = {};
}

std::string BBCodeProcedure::AddColorExceptBBCodedString(const Colour& color, std::string_view text) {
    char base[9];
    std::snprintf(base, sizeof base, "[%02X%02X%02X]", ToByte(color.R), ToByte(color.G), ToByte(color.B));
    std::string all;
    for (bool isLast = false; !isLast;) {
        const auto length = text.find(end);
        isLast = length == text.npos;
        const std::string_view piece = text.substr(0, length);
        text.remove_prefix(isLast ? text.size() : length + end.size());

        const auto type = GetBBCodeTypeInTheString(piece);
        const std::string code = type ? GetBBCodeWithSqureBracket(*type) : "";
        const auto coloured = type ? piece.find(code) : piece.size();
        all += SetBBCode(base, piece.substr(0, coloured));
        if (type)
            all += SetBBCode(code, piece.substr(coloured + code.size()));
    }
    return all;
}

std::uint8_t BBCodeProcedure::ToByte(float f) {
    return static_cast<std::uint8_t>(std::clamp(f, 0.0f, 1.0f) * 255);
}

} // namespace inn
