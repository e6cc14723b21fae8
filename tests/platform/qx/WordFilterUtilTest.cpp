/*
 * Loads a word list from a temporary folder and checks how texts are masked and hits counted.
 */
#include <gmock/gmock.h>
#include <unistd.h>

#include "platform/device/FileUtils.h"
#include "platform/qx/WordFilterUtil.h"

TEST(WordFilterUtil, MasksAndCountsForbiddenWords) {
    // The process id keeps test runs side by side out of each other's folder.
    const auto folder = std::filesystem::temp_directory_path() / ("word-filter-" + std::to_string(getpid()));
    writeFile(folder / "words.txt",
              "\xEF\xBB\xBF"
              "bad\r\n\r\nBadger\n  dge \n外挂\ngerm");
    Context context;
    context.emplace<FileUtils>(folder, folder);
    WordFilterUtil::get().loadKeywordsFromFile("words.txt");
    std::filesystem::remove_all(folder);

    // A word wholly inside a longer hit does not count: "badger" is one hit despite "bad" and
    // "dge". In "badgerm" the overlapping "germ" reaches one letter further, so there are two hits
    // and seven stars. Stars go by character, not by byte.
    const std::tuple<const char*, const char*, int> cases[] = {
        {"", "", 0},
        {"Ba d \xff", "Ba d \xff", 0},
        {"So BAD, bad", "So ***, ***", 2},
        {"badgers", "******s", 1},
        {"badgerm!", "*******!", 2},
        {"卖外挂啦", "卖**啦", 1},
    };
    for (const auto& [typed, shown, hits] : cases) {
        const auto result = WordFilterUtil::get().filter(typed);
        EXPECT_EQ(result.text, shown);
        EXPECT_EQ(result.hits, hits) << typed;
    }
}
