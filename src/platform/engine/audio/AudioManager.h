#pragma once

#include <map>
#include <string_view>

#include "base/Context.h"
#include "platform/engine/audio/AudioDevice.h"

/// The limits of the sound output, and the output itself. The device opens with the first sound that has a file, and
/// only for a client in a real window.
class AudioManager : public LazyService<AudioManager> {
public:
    /// A sound file up to this size stays decoded once it has played; a larger one is decoded for each play.
    void setSmallSoundSize(std::size_t bytes) { _smallSoundSize = bytes; }
    bool isSmallSound(const std::filesystem::path& file) const;

    /// How many sounds of a channel play at once; 1 until it is set.
    void setChannelLimit(int channel, int sounds) { _channelLimits[channel] = sounds; }
    int getChannelLimit(int channel) const;

    /// Null means silence.
    AudioDevice* openDevice();
    AudioDevice* getDevice() const { return _device.get(); }
    void setDevice(std::unique_ptr<AudioDevice> device) { _device = std::move(device); }

private:
    std::size_t _smallSoundSize = 0;
    std::map<int, int> _channelLimits;
    std::unique_ptr<AudioDevice> _device;
    bool _triedToOpen = false;
};
