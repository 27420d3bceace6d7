/*
 * Turns a buff's translated text into what is read, by putting figures in place of its marks.
 */
#include "buffs/descriptions.h"

#include "core/string_data.h"
#include "engine/numbers/text.h"

std::string describe(const Buff& buff, const std::vector<Mark>& own) {
    if (buff.NoDesc) return {};
    if (!buff.Desc) return "해당 버프의 설명이 없음 X_X";
    std::string text = buff.Desc->Give_Me_Translation();
    const Mark usual[] = {{"[N]", buff.Value * 100}, {"[N2]", buff.Value_2 * 100}, {"[N3]", buff.Value_3 * 100}, {"[D]", buff.Duration}};
    // Runs before the usual marks: a [N] given by the caller is already replaced when buff.Value
    // would take its turn.
    for (const Mark& mark : own) replaceAll(text, mark.mark, Numbers::general(mark.figure));
    for (const Mark& mark : usual) replaceAll(text, mark.mark, Numbers::general(mark.figure));
    return text;
}
