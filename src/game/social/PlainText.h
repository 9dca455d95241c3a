// How anything that another player has written reaches a label: names of players and guilds, notices,
// chat, mail.
//
//     NoticeLabel->Text = Format(ConstString.UI_GuildNoticeFormat, PlainText(guild.Notice));
//
// It is always a value of a format, as here, and never the format itself.
#pragma once

#include <string>
#include <string_view>

namespace inn {

// Looks the same, but no part of it is a colour tag.
std::string PlainText(std::string_view written);

} // namespace inn
