namespace Tarnwel;

/// <summary>
/// The states of the sky: id, title and time (0 at dawn, 1 at dusk, 2 at the next dawn), and for each mood the three bands from
/// the top down, the light, the haze. Nobody sees these times and colours: GameConfig.SKY_BAKED replaces them in every biome.
/// They stand in for what can't be read there.
/// </summary>
static class SkyStatesData
{
    public static readonly (string Id, string Title, float At, string[] Pals)[] ROWS =
    [
        // blue                                 acid                                  red
        ("dawn", "Заря", 0,
            ["3C457C 9590AD EDBFA6 FF9480 A3788F", "616F5D A2A281 E2C595 FF9480 F28B54", "240817 6D204B D24493 FF5146 F24C2E"]),
        ("morning", "Утро", 0.14f,
            ["3065D4 7CADEF D4E5F6 FFA392 A384A3", "7BA06A A2B585 C9C79D FFA392 F29960", "310D21 752351 CB418E FF5A50 F25435"]),
        ("noon", "Полдень", 0.4901316f,
            ["245AE8 65A3F3 C8E5F9 FFFCF5 A3CCFF", "78B65C A0C37C CAD19A FFFCF5 F2EDA2", "360F25 7A2555 D24493 FF8B87 F28359"]),
        ("evening", "Вечер", 0.82f,
            ["2C5FDF 73A8EF D7E2EF FEDFC5 A3B5DD", "7BA567 A2B883 C9C99C FEDFC5 F1D282", "320D22 762452 CD428F FE7B6C F17348"]),
        ("sunset", "Закат", 0.9605263f,
            ["23205E C2407A F1B586 282837 1A203E", "24382A A0582A FF7A1E 814321 FF7A3D", "1F0614 6A1F49 CC428F 521B31 4E1A20"]),
        ("dusk", "Сумерки", 1.0723684f,
            ["1D223F 383855 6C5559 181E33 101839", "0E1A16 2E2418 7A3A1A 6B4766 171C22", "14030B 3E0F29 792353 451630 411520"]),
        ("night", "Ночь", 1.4901316f,
            ["12192F 1F273C 30384B 181E33 101839", "05060E 0A0D16 141924 181E33 171C22", "110309 340B22 621B42 451630 411520"]),
        ("predawn", "Предрассветье", 1.7142857f,
            ["161D35 272D42 4B4550 181E33 101839", "273530 424D45 6C6955 181E33 171C22", "13030B 3A0D26 762251 451630 411520"]),
    ];
}
