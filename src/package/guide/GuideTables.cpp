/*
 * Cuts an aside into its lines, after a numeric content is looked up as a language text.
 */
#include "package/guide/GuideTables.h"

#include "base/Numbers.h"
#include "base/Text.h"
#include "core/config/Lang.h"

std::vector<std::string> DramaAsideCfg::getLines() const {
    return splitAny(content.isNumber() ? lang(TextId(toInt(content.asNumber()))) : content.asText(), "&");
}
