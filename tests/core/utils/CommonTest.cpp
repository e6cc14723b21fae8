/*
 * Checks how amounts and numbers are turned into text, with tables of inputs and expected strings.
 * Most cases sit at an edge: where a unit begins, where rounding would carry over, or where a sign
 * or a missing part could spoil the result.
 */
#include "core/Config.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "platform/device/FileUtils.h"
#include "platform/device/KeyValueStore.h"
#include "support/SourceRoot.h"
#include "support/TestGame.h"

TEST(Common, MoneyIsCutExactlyAndGroupedWithoutItsSign) {
    Context context;
    context.emplace<Config>();
    context.emplace<FileUtils>(sourceRoot() / "content", testing::TempDir());
    // Amounts below 10,000 are only grouped, and so is the negative one here. Grouping leaves the
    // sign out, or -123 would become "-,123". Digits are cut, not rounded: 25,999 gives 25K.
    const std::tuple<Amount, int, std::string> cases[] = {
        {9999, 0, "9,999"},  {-123, 0, "-123"},  {-123456, 0, "-123,456"}, {10000, 2, "10K"},
        {11500, 2, "11.5K"}, {25'999, 0, "25K"}, {129'999'999, 2, "129M"}};
    for (const auto& [amount, decimals, text] : cases) EXPECT_EQ(Common::getMoneyUnit(amount, decimals), text);
    // The third argument raises the limit from which units are used.
    EXPECT_EQ(Common::getMoneyUnit(99'999, 0, 100'000), "99,999");
}

TEST(Common, MoneyIsWrittenInTheUnitsOfTheLanguage) {
    TestGame game({.boot = Boot::Constructed});
    ConfigTables::get().add(ConfigGetter<LanguageCfg>{"cn_language_config"});
    game.setTable("cn_language_config", R"({"7": "万", "8": "亿"})");
    EXPECT_EQ(Common::getMoneyUnit(11'500, 2), "1.15万");
    // 99,999,999 / 10,000 is 9999.9999; rounding would give 10000 of the smaller unit just below
    // the larger one.
    EXPECT_EQ(Common::getMoneyUnit(99'999'999), "9999万");
    EXPECT_EQ(Common::getMoneyUnit(129'999'999, 2), "1.29亿");
    EXPECT_EQ(Common::getMoneyUnits().small, 10'000);
    EXPECT_EQ(Common::getMoneyUnits().large, 100'000'000);
}

TEST(Common, WritesNumbers) {
    // Number words from Common stop at 16 and are empty beyond. 9.96 rounds to 10 and loses its
    // ".0", while 999,999 is cut to 99.9. A tag without a value stays as it is, and a dot in a
    // folder name is not an extension.
    const std::pair<std::string, const char*> cases[] = {
        {Common::getMoneyUnit2(1'002'003), "1,002,003"},
        {Common::getChineseNum(16), "十六"},
        {Common::getChineseNum(17), ""},
        {Common::toChangeNumberFloat(2.46), "2.5"},
        {Common::toChangeNumberFloat(9.96), "10"},
        {UIUtil::chineseToNumber(20), "二十"},
        {UIUtil::chineseToNumber(31), "三十一"},
        {UIUtil::toChangeNumber(10'000), "10000"},
        {UIUtil::toChangeNumber(999'999), "99.9万"},
        {UIUtil::toChangeNumber(1'001'000), "100万"},
        {UIUtil::splitNumByKilo(1'234'007), "1234,007"},
        {Common::replaceRegTag("%d of %s, %d", {"rice", 3}), "3 of rice, %d"},
        {Common::delExt("a.b/c.png"), "a.b/c"},
        {Common::delExt("a.b/c"), "a.b/c"},
    };
    for (const auto& [written, expected] : cases) EXPECT_EQ(written, expected);
    // 1.15 * 100 falls just below 115 in binary, so simple cutting would give 1.14.
    EXPECT_EQ(Common::numberToFloatNoRounding(1.15, 2), 1.15);
    // Negative values go down, not towards zero: -12.5 becomes -13.
    EXPECT_EQ(Common::numberToFloatNoRounding(-1.25, 1), -1.3);
}
