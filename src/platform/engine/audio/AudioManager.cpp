/*
 * Answers size and channel questions for the sound code and opens the output on demand.
 */
#include "platform/engine/audio/AudioManager.h"

#include <utility>

#include "platform/engine/Director.h"

bool AudioManager::isSmallSound(const std::filesystem::path& file) const {
    std::error_code error;
    const auto size = std::filesystem::file_size(file, error);
    return !error && size <= _smallSoundSize;
}

int AudioManager::getChannelLimit(int channel) const {
    const auto found = _channelLimits.find(channel);
    return found == _channelLimits.end() ? 1 : found->second;
}

AudioDevice* AudioManager::openDevice() {
    const Director* director = Director::tryGet();
    const bool hasWindow = director && director->getBackend() == Backend::Window;
    // The flag is set only once a window exists, so earlier calls leave the single attempt
    // unspent, while a failed one is not repeated.
    if (!_device && hasWindow && !std::exchange(_triedToOpen, true)) _device = AudioDevice::open();
    return _device.get();
}
