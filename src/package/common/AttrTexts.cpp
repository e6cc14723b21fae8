/*
 * Turns attribute ids and values into names, icon paths and texts, by way of the configured row of
 * each attribute.
 */
#include "package/common/AttrTexts.h"

#include "base/Log.h"
#include "core/config/Lang.h"
#include "package/common/KnownKeys.h"
#include "package/hero/AttributeTables.h"
#include "package/props/PropsDefine.h"
#include "platform/qx/Label.h"

std::string getAttrName(int attr) {
    // The test must come first, as the row is dereferenced without a further check.
    return isKnownAttr(attr) ? lang(ConfigManager::getAttributeCfg(attr)->name) : "";
}

std::string getAttrIconPath(int attr) {
    return isKnownAttr(attr) ? ConfigManager::getAttributeCfg(attr)->attrIcon : "";
}

std::string setAttrPercentStr(int attr, double value, bool withPlus) {
    if (attr == 0 || !isKnownAttr(attr)) return "";
    const bool isPercent = ConfigManager::getAttributeCfg(attr)->isPercent;
    // Percentages are kept in hundredths: 125 becomes "1.25%", and 1500 with a plus becomes
    // "+15%". Other values are shown as they are.
    return (withPlus ? "+" : "") + LangArg(isPercent ? value / 100 : value).text + (isPercent ? "%" : "");
}

std::string attrValueText(const AttrValue& attr) {
    return setAttrPercentStr(attr.type, static_cast<double>(attr.value));
}

std::string attrGainText(const AttrValue& attr) {
    return setAttrPercentStr(attr.type, static_cast<double>(attr.value), true);
}

void setNameColorByStep(Label& label, int quality) {
    logInfo("{}", quality);
    // `quality` is used as the index itself, so it must lie within the color table.
    label.setTextColor(PropsDefine::ITEM_COLOR_TEXT[quality]);
}
