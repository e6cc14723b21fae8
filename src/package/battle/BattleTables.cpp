/*
 * Turns a talk step's content into words: numbers are looked up as text ids, and what is neither
 * number nor text becomes empty.
 */
#include "package/battle/BattleTables.h"

#include "base/Numbers.h"
#include "core/config/Lang.h"

std::string DramaTalkCfg::Step::getText() const {
    if (content.isNumber()) return lang(TextId(toInt(content.asNumber())));
    return content.isText() ? content.asText() : "";
}
