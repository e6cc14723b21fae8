#pragma once

#include <map>
#include <string>

namespace standin {

struct WebRequest {
    struct File {
        std::string name, bytes;
    };

    bool isPost = false;
    /// Decoded, without the query.
    std::string path;
    /// Of the query and of the form, decoded.
    std::map<std::string, std::string> fields;
    /// Uploads by field name.
    std::map<std::string, File> files;

    /// Empty when there is none.
    std::string field(const std::string& name) const { return fields.contains(name) ? fields.at(name) : ""; }
};

struct WebResponse {
    std::string body;
    int status = 200;
    std::string contentType = "application/json";
};

}  // namespace standin
