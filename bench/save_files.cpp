// A late game's slot: 600 units and 3,000 items, 10 MB of JSON. `WriteText` is spread over some frames, and the rest of a save
// happens beside the game. `PlainCipher` is the same work on one core, as one call.
#include "core/saves/save_cipher.h"
#include "core/saves/save_desk.h"
#include "engine/data/record_json.h"
#include "engine/platform/files.h"
#include "items/item_save.h"
#include "unit/stats/unit_data.h"

#include <random>

#include <benchmark/benchmark.h>
#include <openssl/evp.h>

namespace {

// Times the parts of saving and loading separately: records to text, text to records, enciphering,
// and the reading of five slots from disk. All of them start from lateGame, which is filled once
// with made-up records and then shared. PlainCipher calls OpenSSL directly, as the measure for
// encipher. ReadFiveSlots is the one that works on files, in a folder that it removes at the end.
constexpr int units = 600, items_each = 5;

template <class Record> Shared<Record> wellUsed(std::mt19937& random) {
    auto record = makeShared<Record>();
    int floats = 0;
    // Walks the fields by their description and writes to every fourth float at its offset in
    // bytes from the start of the record; the other fields keep their defaults. Of nine floats the
    // fourth and eighth are set. The random number is divided by 1e8, so 3,000,000,000 becomes 30
    // and nothing exceeds 43.
    for (const FieldInfo& field : recordClass<Record>().fields)
        if (field.type->kind == Kind::Float && ++floats % 4 == 0)
            *reinterpret_cast<float*>(reinterpret_cast<char*>(record.get()) + field.offset) = static_cast<float>(random()) / 1e8f;
    return record;
}

const GameData_Pack& lateGame() {
    // Built at the first call and kept until the program ends. The fixed seed gives the same
    // numbers in every run.
    static const GameData_Pack pack = [] {
        GameData_Pack late;
        std::mt19937 random(1);
        for (int u = 0; u < units; ++u) {
            auto unit = wellUsed<UnitData>(random);
            unit->Unique_ID = "U_" + std::to_string(u);
            // Three letters of three bytes each in UTF-8, so the text isn't plain ASCII.
            unit->UnitName = "약탈자";
            for (int i = 0; i < items_each; ++i) unit->Inventory_Save.push_back(wellUsed<Item_Save>(random));
            late.MyGameData->UnitData_DB.push_back(unit);
        }
        return late;
    }();
    return pack;
}

void WriteText(benchmark::State& state) {
    std::size_t bytes = 0;
    for (auto _ : state) bytes = toJson(lateGame()).size();
    state.counters["MB"] = static_cast<double>(bytes) / 1e6;
}

void ReadText(benchmark::State& state) {
    const std::string text = toJson(lateGame());
    for (auto _ : state) {
        // A new pack each round, so that nothing is read into one already filled. Making and
        // destroying it is counted too.
        GameData_Pack pack;
        fromJson(text, pack);
    }
}

void Cipher(benchmark::State& state) {
    const std::string text = toJson(lateGame());
    for (auto _ : state) benchmark::DoNotOptimize(encipher(text, "KVTE"));
}

void PlainCipher(benchmark::State& state) {
    const std::string text = toJson(lateGame());
    // Padding adds 1 to 8 bytes, and Base64 turns every three bytes into four letters and ends
    // with a zero. Ten bytes of text become 16, then 24 letters and the zero; there is room for 13
    // + 16 = 29.
    std::vector<unsigned char> secret(text.size() + 8), letters(text.size() * 4 / 3 + 16);
    const unsigned char key[16] = {1, 2, 3, 4, 5, 6, 7, 8, 9};
    for (auto _ : state) {
        EVP_CIPHER_CTX* context = EVP_CIPHER_CTX_new();
        int length = 0, rest = 0;
        EVP_EncryptInit_ex(context, EVP_des_ede_ecb(), nullptr, key, nullptr);
        EVP_EncryptUpdate(context, secret.data(), &length, reinterpret_cast<const unsigned char*>(text.data()), static_cast<int>(text.size()));
        // Update has written the whole blocks; the padded last one goes right behind them, and
        // both lengths together are what gets encoded.
        EVP_EncryptFinal_ex(context, secret.data() + length, &rest);
        EVP_EncodeBlock(letters.data(), secret.data(), length + rest);
        EVP_CIPHER_CTX_free(context);
    }
}

// The main menu opens with five such games: the first time, and once more when none has changed.
void ReadFiveSlots(benchmark::State& state) {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "save-bench";
    setDataFolder(folder);
    const std::string file = encipher(toJson(lateGame()), "KVTE");
    std::vector<std::filesystem::path> slots;
    for (int slot = 0; slot < 5; ++slot) slots.push_back(folder / ("Save" + std::to_string(slot)));
    // Writes the same contents again, so a slot counts as changed here because its file was
    // replaced, not because its text differs.
    const auto touch = [&] { for (const auto& slot : slots) replaceWhole(slot, file); };
    touch();
    // Read once before the loop, so that with "changed" at 0 every measured reading finds files
    // that have been read before.
    readSlots(slots, "KVTE");
    for (auto _ : state) {
        if (state.range(0)) {
            state.PauseTiming();
            // The writing stays off the clock; only the reading that follows is measured.
            touch();
            state.ResumeTiming();
        }
        benchmark::DoNotOptimize(readSlots(slots, "KVTE"));
    }
    std::filesystem::remove_all(folder);
}

}  // namespace

BENCHMARK(WriteText)->Unit(benchmark::kMillisecond);
BENCHMARK(ReadText)->Unit(benchmark::kMillisecond);
BENCHMARK(Cipher)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();
BENCHMARK(PlainCipher)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();
BENCHMARK(ReadFiveSlots)->ArgName("changed")->Arg(1)->Arg(0)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();
