/*
 * Binds the row's widgets and writes its score in the one point format that derived rows share.
 */
#include "social/ranking/RankingRow.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"

namespace inn {

BINDABLE(RankingRow, BaseListItem, Place, MascotIcon, NameLabel, ScoreLabel);

void RankingRow::ShowScore(double score) { ScoreLabel->Text = Format(ConstString.UI_Pvp_PointFormat, score); }

} // namespace inn
