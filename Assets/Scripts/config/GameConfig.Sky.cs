namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>
    /// The built-in sky of every biome, as a <see cref="SkyGradients.BakedFile"/>. The sky's editor rewrites the text between the
    /// quotes. Palettes in the configuration file replace these. A state is a time of day ("at"): 0 to 1 through the day, 1 to 2
    /// through the night. It has five colours for air that can be breathed ("blue"), for air that can't ("acid") and for a red sky
    /// ("red"): the sky's three bands from the top down, its light, and its haze, each as RRGGBBAA. "horizon" is the horizon's height
    /// as a share of the view's.
    /// </summary>
    public const string SKY_BAKED = """
{
    "biomes": [
        {
            "biome": "wastes",
            "horizon": 0.4399999976158142,
            "states": [
                {
                    "id": "dawn",
                    "at": 0.0,
                    "blue": [
                        "3C457CFF",
                        "9590ADFF",
                        "EDBFA6FF",
                        "FF9480FF",
                        "A3788FFF"
                    ],
                    "acid": [
                        "616F5DFF",
                        "A2A281FF",
                        "E2C595FF",
                        "FF9480FF",
                        "F28B54FF"
                    ],
                    "red": [
                        "240817FF",
                        "6D204BFF",
                        "D24493FF",
                        "FF5146FF",
                        "F24C2EFF"
                    ]
                },
                {
                    "id": "morning",
                    "at": 0.14000000059604645,
                    "blue": [
                        "3065D4FF",
                        "7CADEFFF",
                        "D4E5F6FF",
                        "FFA392FF",
                        "A384A3FF"
                    ],
                    "acid": [
                        "7BA06AFF",
                        "A2B585FF",
                        "C9C79DFF",
                        "FFA392FF",
                        "F29960FF"
                    ],
                    "red": [
                        "310D21FF",
                        "752351FF",
                        "CB418EFF",
                        "FF5A50FF",
                        "F25435FF"
                    ]
                },
                {
                    "id": "noon",
                    "at": 0.49013158679008484,
                    "blue": [
                        "245AE8FF",
                        "65A3F3FF",
                        "C8E5F9FF",
                        "FFFCF5FF",
                        "A3CCFFFF"
                    ],
                    "acid": [
                        "78B65CFF",
                        "A0C37CFF",
                        "CAD19AFF",
                        "FFFCF5FF",
                        "F2EDA2FF"
                    ],
                    "red": [
                        "360F25FF",
                        "7A2555FF",
                        "D24493FF",
                        "FF8B87FF",
                        "F28359FF"
                    ]
                },
                {
                    "id": "evening",
                    "at": 0.8199999928474426,
                    "blue": [
                        "2C5FDFFF",
                        "73A8EFFF",
                        "D7E2EFFF",
                        "FEDFC5FF",
                        "A3B5DDFF"
                    ],
                    "acid": [
                        "7BA567FF",
                        "A2B883FF",
                        "C9C99CFF",
                        "FEDFC5FF",
                        "F1D282FF"
                    ],
                    "red": [
                        "320D22FF",
                        "762452FF",
                        "CD428FFF",
                        "FE7B6CFF",
                        "F17348FF"
                    ]
                },
                {
                    "id": "sunset",
                    "at": 0.9605262875556946,
                    "blue": [
                        "23205EFF",
                        "C2407AFF",
                        "F1B586FF",
                        "282837FF",
                        "1A203EFF"
                    ],
                    "acid": [
                        "24382AFF",
                        "A0582AFF",
                        "FF7A1EFF",
                        "814321FF",
                        "FF7A3DFF"
                    ],
                    "red": [
                        "1F0614FF",
                        "6A1F49FF",
                        "CC428FFF",
                        "521B31FF",
                        "4E1A20FF"
                    ]
                },
                {
                    "id": "dusk",
                    "at": 1.0723683834075928,
                    "blue": [
                        "1D223FFF",
                        "383855FF",
                        "6C5559FF",
                        "181E33FF",
                        "101839FF"
                    ],
                    "acid": [
                        "0E1A16FF",
                        "2E2418FF",
                        "7A3A1AFF",
                        "6B4766FF",
                        "171C22FF"
                    ],
                    "red": [
                        "14030BFF",
                        "3E0F29FF",
                        "792353FF",
                        "451630FF",
                        "411520FF"
                    ]
                },
                {
                    "id": "night",
                    "at": 1.4901316165924072,
                    "blue": [
                        "12192FFF",
                        "1F273CFF",
                        "30384BFF",
                        "181E33FF",
                        "101839FF"
                    ],
                    "acid": [
                        "05060EFF",
                        "0A0D16FF",
                        "141924FF",
                        "181E33FF",
                        "171C22FF"
                    ],
                    "red": [
                        "110309FF",
                        "340B22FF",
                        "621B42FF",
                        "451630FF",
                        "411520FF"
                    ]
                },
                {
                    "id": "predawn",
                    "at": 1.7142857313156128,
                    "blue": [
                        "161D35FF",
                        "272D42FF",
                        "4B4550FF",
                        "181E33FF",
                        "101839FF"
                    ],
                    "acid": [
                        "273530FF",
                        "424D45FF",
                        "6C6955FF",
                        "181E33FF",
                        "171C22FF"
                    ],
                    "red": [
                        "13030BFF",
                        "3A0D26FF",
                        "762251FF",
                        "451630FF",
                        "411520FF"
                    ]
                }
            ]
        },
        {
            "biome": "desert",
            "horizon": 0.4399999976158142,
            "states": [
                {
                    "id": "dawn",
                    "at": 0.0,
                    "blue": [
                        "444A7AFF",
                        "A094A6FF",
                        "ECB796FF",
                        "FF927AFF",
                        "C47B66FF"
                    ],
                    "acid": [
                        "667060FF",
                        "A9A485FF",
                        "E7C394FF",
                        "FF9072FF",
                        "E9764DFF"
                    ],
                    "red": [
                        "2E0E1AFF",
                        "7A2C4BFF",
                        "D25182FF",
                        "FF5D3AFF",
                        "F1532DFF"
                    ]
                },
                {
                    "id": "morning",
                    "at": 0.14000000059604645,
                    "blue": [
                        "3D6DD1FF",
                        "8EB4E6FF",
                        "D8DEE1FF",
                        "FF9D81FF",
                        "D48864FF"
                    ],
                    "acid": [
                        "82A16EFF",
                        "ACB689FF",
                        "CFC49BFF",
                        "FF9A7AFF",
                        "E27854FF"
                    ],
                    "red": [
                        "3E1625FF",
                        "873452FF",
                        "D0567CFF",
                        "FF6943FF",
                        "EC5C37FF"
                    ]
                },
                {
                    "id": "noon",
                    "at": 0.49013158679008484,
                    "blue": [
                        "3363E4FF",
                        "7AABE8FF",
                        "CFDEE2FF",
                        "FFF4DEFF",
                        "DCD0B6FF"
                    ],
                    "acid": [
                        "80B760FF",
                        "ABC480FF",
                        "D1CD98FF",
                        "FFF1D8FF",
                        "DFC694FF"
                    ],
                    "red": [
                        "441929FF",
                        "8E3856FF",
                        "DA5D80FF",
                        "FF9C7AFF",
                        "EA8C5CFF"
                    ]
                },
                {
                    "id": "evening",
                    "at": 0.8199999928474426,
                    "blue": [
                        "3967DCFF",
                        "85AEE6FF",
                        "DBDBDAFF",
                        "FFD9B4FF",
                        "D4B99EFF"
                    ],
                    "acid": [
                        "82A66BFF",
                        "ACB987FF",
                        "CFC69AFF",
                        "FFD6ADFF",
                        "E1B176FF"
                    ],
                    "red": [
                        "3E1626FF",
                        "883553FF",
                        "D2577DFF",
                        "FF8A5FFF",
                        "EB7B4AFF"
                    ]
                },
                {
                    "id": "sunset",
                    "at": 0.9605262875556946,
                    "blue": [
                        "2A245CFF",
                        "CC4374FF",
                        "F0AC77FF",
                        "2A2733FF",
                        "382318FF"
                    ],
                    "acid": [
                        "293A2DFF",
                        "A75A2EFF",
                        "FF781DFF",
                        "834015FF",
                        "F76637FF"
                    ],
                    "red": [
                        "280C16FF",
                        "762A49FF",
                        "CC4E7EFF",
                        "562626FF",
                        "4E201EFF"
                    ]
                },
                {
                    "id": "dusk",
                    "at": 1.0723683834075928,
                    "blue": [
                        "1C1E48FF",
                        "523C68FF",
                        "A86C66FF",
                        "1B213AFF",
                        "2C2440FF"
                    ],
                    "acid": [
                        "111C18FF",
                        "33271BFF",
                        "7D3A1AFF",
                        "6E4864FF",
                        "161421FF"
                    ],
                    "red": [
                        "1A070DFF",
                        "451528FF",
                        "732744FF",
                        "4B1E25FF",
                        "451A1CFF"
                    ]
                },
                {
                    "id": "night",
                    "at": 1.4901316165924072,
                    "blue": [
                        "121930FF",
                        "1D253BFF",
                        "262E44FF",
                        "1C2442FF",
                        "141A36FF"
                    ],
                    "acid": [
                        "070810FF",
                        "0D1019FF",
                        "161A24FF",
                        "1C2238FF",
                        "1A1C24FF"
                    ],
                    "red": [
                        "15050AFF",
                        "380E21FF",
                        "591A34FF",
                        "4C1C26FF",
                        "48191AFF"
                    ]
                },
                {
                    "id": "predawn",
                    "at": 1.7142857313156128,
                    "blue": [
                        "181A3EFF",
                        "3A305AFF",
                        "74546CFF",
                        "1B213AFF",
                        "241E3CFF"
                    ],
                    "acid": [
                        "2A3732FF",
                        "475048FF",
                        "6F6955FF",
                        "1B1F31FF",
                        "161421FF"
                    ],
                    "red": [
                        "19070DFF",
                        "411325FF",
                        "702642FF",
                        "4B1E25FF",
                        "451A1CFF"
                    ]
                }
            ]
        },
        {
            "biome": "winter",
            "horizon": 0.4399999976158142,
            "states": [
                {
                    "id": "dawn",
                    "at": 0.0,
                    "blue": [
                        "4A5C98FF",
                        "9C9CC4FF",
                        "EFC6BCFF",
                        "F09A8AFF",
                        "A49CB8FF"
                    ],
                    "acid": [
                        "737772FF",
                        "A8A8A0FF",
                        "D3CBBFFF",
                        "DFA195FF",
                        "B29688FF"
                    ],
                    "red": [
                        "240817FF",
                        "6D204BFF",
                        "D24493FF",
                        "FF5146FF",
                        "F24C2EFF"
                    ]
                },
                {
                    "id": "morning",
                    "at": 0.14000000059604645,
                    "blue": [
                        "7A8DB4FF",
                        "B0C1D7FF",
                        "E4EAF1FF",
                        "F2A89AFF",
                        "B3A7B3FF"
                    ],
                    "acid": [
                        "96A092FF",
                        "B2B7ABFF",
                        "C9C9BEFF",
                        "E4AEA4FF",
                        "B8A294FF"
                    ],
                    "red": [
                        "310D21FF",
                        "752351FF",
                        "CB418EFF",
                        "FF5A50FF",
                        "F25435FF"
                    ]
                },
                {
                    "id": "noon",
                    "at": 0.49013158679008484,
                    "blue": [
                        "7C8EBCFF",
                        "AABDD5FF",
                        "E0EAF1FF",
                        "FEFCF6FF",
                        "CAD9EBFF"
                    ],
                    "acid": [
                        "A3AC9FFF",
                        "BABFB5FF",
                        "CECFC6FF",
                        "FDFBF7FF",
                        "DEDDCFFF"
                    ],
                    "red": [
                        "360F25FF",
                        "7A2555FF",
                        "D24493FF",
                        "FF8B87FF",
                        "F28359FF"
                    ]
                },
                {
                    "id": "evening",
                    "at": 0.8199999928474426,
                    "blue": [
                        "778AB7FF",
                        "ABBDD5FF",
                        "E4E8EDFF",
                        "F9E0CBFF",
                        "C0C7D7FF"
                    ],
                    "acid": [
                        "98A293FF",
                        "B3B8ABFF",
                        "CACABFFF",
                        "F4E2D2FF",
                        "D6CFBBFF"
                    ],
                    "red": [
                        "320D22FF",
                        "762452FF",
                        "CD428FFF",
                        "FE7B6CFF",
                        "F17348FF"
                    ]
                },
                {
                    "id": "sunset",
                    "at": 0.9605262875556946,
                    "blue": [
                        "2A3C7CFF",
                        "7C78B0FF",
                        "E8B0A8FF",
                        "292935FF",
                        "4A5078FF"
                    ],
                    "acid": [
                        "3D423FFF",
                        "837165FF",
                        "BB977EFF",
                        "6E4A37FF",
                        "AF8B7AFF"
                    ],
                    "red": [
                        "1F0614FF",
                        "6A1F49FF",
                        "CC428FFF",
                        "521B31FF",
                        "4E1A20FF"
                    ]
                },
                {
                    "id": "dusk",
                    "at": 1.0723683834075928,
                    "blue": [
                        "1D2542FF",
                        "3A466AFF",
                        "877D9EFF",
                        "1A1F30FF",
                        "252B45FF"
                    ],
                    "acid": [
                        "1E2221FF",
                        "34312EFF",
                        "644F45FF",
                        "634F61FF",
                        "121315FF"
                    ],
                    "red": [
                        "14030BFF",
                        "3E0F29FF",
                        "792353FF",
                        "451630FF",
                        "411520FF"
                    ]
                },
                {
                    "id": "night",
                    "at": 1.4901316165924072,
                    "blue": [
                        "232732FF",
                        "333742FF",
                        "444853FF",
                        "1B1F30FF",
                        "212538FF"
                    ],
                    "acid": [
                        "0C0D0FFF",
                        "151618FF",
                        "232529FF",
                        "1E212DFF",
                        "222426FF"
                    ],
                    "red": [
                        "110309FF",
                        "340B22FF",
                        "621B42FF",
                        "451630FF",
                        "411520FF"
                    ]
                },
                {
                    "id": "predawn",
                    "at": 1.7142857313156128,
                    "blue": [
                        "1F2740FF",
                        "353F5CFF",
                        "5C6078FF",
                        "1A1F30FF",
                        "23283FFF"
                    ],
                    "acid": [
                        "373B3AFF",
                        "515452FF",
                        "72716AFF",
                        "1D212CFF",
                        "121315FF"
                    ],
                    "red": [
                        "13030BFF",
                        "3A0D26FF",
                        "762251FF",
                        "451630FF",
                        "411520FF"
                    ]
                }
            ]
        },
        {
            "biome": "islands",
            "horizon": 0.4399999976158142,
            "states": [
                {
                    "id": "dawn",
                    "at": 0.0,
                    "blue": [
                        "3C457CFF",
                        "9590ADFF",
                        "EDBFA6FF",
                        "FF9480FF",
                        "A3788FFF"
                    ],
                    "acid": [
                        "616F5DFF",
                        "A2A281FF",
                        "E2C595FF",
                        "FF9480FF",
                        "F28B54FF"
                    ],
                    "red": [
                        "240817FF",
                        "6D204BFF",
                        "D24493FF",
                        "FF5146FF",
                        "F24C2EFF"
                    ]
                },
                {
                    "id": "morning",
                    "at": 0.14000000059604645,
                    "blue": [
                        "3065D4FF",
                        "7CADEFFF",
                        "D4E5F6FF",
                        "FFA392FF",
                        "A384A3FF"
                    ],
                    "acid": [
                        "7BA06AFF",
                        "A2B585FF",
                        "C9C79DFF",
                        "FFA392FF",
                        "F29960FF"
                    ],
                    "red": [
                        "310D21FF",
                        "752351FF",
                        "CB418EFF",
                        "FF5A50FF",
                        "F25435FF"
                    ]
                },
                {
                    "id": "noon",
                    "at": 0.49013158679008484,
                    "blue": [
                        "245AE8FF",
                        "65A3F3FF",
                        "C8E5F9FF",
                        "FFFCF5FF",
                        "A3CCFFFF"
                    ],
                    "acid": [
                        "78B65CFF",
                        "A0C37CFF",
                        "CAD19AFF",
                        "FFFCF5FF",
                        "F2EDA2FF"
                    ],
                    "red": [
                        "360F25FF",
                        "7A2555FF",
                        "D24493FF",
                        "FF8B87FF",
                        "F28359FF"
                    ]
                },
                {
                    "id": "evening",
                    "at": 0.8199999928474426,
                    "blue": [
                        "2C5FDFFF",
                        "73A8EFFF",
                        "D7E2EFFF",
                        "FEDFC5FF",
                        "A3B5DDFF"
                    ],
                    "acid": [
                        "7BA567FF",
                        "A2B883FF",
                        "C9C99CFF",
                        "FEDFC5FF",
                        "F1D282FF"
                    ],
                    "red": [
                        "320D22FF",
                        "762452FF",
                        "CD428FFF",
                        "FE7B6CFF",
                        "F17348FF"
                    ]
                },
                {
                    "id": "sunset",
                    "at": 0.9605262875556946,
                    "blue": [
                        "23205EFF",
                        "C2407AFF",
                        "F1B586FF",
                        "282837FF",
                        "1A203EFF"
                    ],
                    "acid": [
                        "24382AFF",
                        "A0582AFF",
                        "FF7A1EFF",
                        "814321FF",
                        "FF7A3DFF"
                    ],
                    "red": [
                        "1F0614FF",
                        "6A1F49FF",
                        "CC428FFF",
                        "521B31FF",
                        "4E1A20FF"
                    ]
                },
                {
                    "id": "dusk",
                    "at": 1.0723683834075928,
                    "blue": [
                        "1D223FFF",
                        "383855FF",
                        "6C5559FF",
                        "181E33FF",
                        "101839FF"
                    ],
                    "acid": [
                        "0E1A16FF",
                        "2E2418FF",
                        "7A3A1AFF",
                        "6B4766FF",
                        "171C22FF"
                    ],
                    "red": [
                        "14030BFF",
                        "3E0F29FF",
                        "792353FF",
                        "451630FF",
                        "411520FF"
                    ]
                },
                {
                    "id": "night",
                    "at": 1.4901316165924072,
                    "blue": [
                        "12192FFF",
                        "1F273CFF",
                        "30384BFF",
                        "181E33FF",
                        "101839FF"
                    ],
                    "acid": [
                        "05060EFF",
                        "0A0D16FF",
                        "141924FF",
                        "181E33FF",
                        "171C22FF"
                    ],
                    "red": [
                        "110309FF",
                        "340B22FF",
                        "621B42FF",
                        "451630FF",
                        "411520FF"
                    ]
                },
                {
                    "id": "predawn",
                    "at": 1.7142857313156128,
                    "blue": [
                        "161D35FF",
                        "272D42FF",
                        "4B4550FF",
                        "181E33FF",
                        "101839FF"
                    ],
                    "acid": [
                        "273530FF",
                        "424D45FF",
                        "6C6955FF",
                        "181E33FF",
                        "171C22FF"
                    ],
                    "red": [
                        "13030BFF",
                        "3A0D26FF",
                        "762251FF",
                        "451630FF",
                        "411520FF"
                    ]
                }
            ]
        },
        {
            "biome": "megapolis",
            "horizon": 0.4399999976158142,
            "states": [
                {
                    "id": "dawn",
                    "at": 0.0,
                    "blue": [
                        "3C457CFF",
                        "9590ADFF",
                        "EDBFA6FF",
                        "FF9480FF",
                        "A3788FFF"
                    ],
                    "acid": [
                        "616F5DFF",
                        "A2A281FF",
                        "E2C595FF",
                        "FF9480FF",
                        "F28B54FF"
                    ],
                    "red": [
                        "240817FF",
                        "6D204BFF",
                        "D24493FF",
                        "FF5146FF",
                        "F24C2EFF"
                    ]
                },
                {
                    "id": "morning",
                    "at": 0.14000000059604645,
                    "blue": [
                        "3065D4FF",
                        "7CADEFFF",
                        "D4E5F6FF",
                        "FFA392FF",
                        "A384A3FF"
                    ],
                    "acid": [
                        "7BA06AFF",
                        "A2B585FF",
                        "C9C79DFF",
                        "FFA392FF",
                        "F29960FF"
                    ],
                    "red": [
                        "310D21FF",
                        "752351FF",
                        "CB418EFF",
                        "FF5A50FF",
                        "F25435FF"
                    ]
                },
                {
                    "id": "noon",
                    "at": 0.49013158679008484,
                    "blue": [
                        "245AE8FF",
                        "65A3F3FF",
                        "C8E5F9FF",
                        "FFFCF5FF",
                        "A3CCFFFF"
                    ],
                    "acid": [
                        "78B65CFF",
                        "A0C37CFF",
                        "CAD19AFF",
                        "FFFCF5FF",
                        "F2EDA2FF"
                    ],
                    "red": [
                        "360F25FF",
                        "7A2555FF",
                        "D24493FF",
                        "FF8B87FF",
                        "F28359FF"
                    ]
                },
                {
                    "id": "evening",
                    "at": 0.8199999928474426,
                    "blue": [
                        "2C5FDFFF",
                        "73A8EFFF",
                        "D7E2EFFF",
                        "FEDFC5FF",
                        "A3B5DDFF"
                    ],
                    "acid": [
                        "7BA567FF",
                        "A2B883FF",
                        "C9C99CFF",
                        "FEDFC5FF",
                        "F1D282FF"
                    ],
                    "red": [
                        "320D22FF",
                        "762452FF",
                        "CD428FFF",
                        "FE7B6CFF",
                        "F17348FF"
                    ]
                },
                {
                    "id": "sunset",
                    "at": 0.9605262875556946,
                    "blue": [
                        "23205EFF",
                        "C2407AFF",
                        "F1B586FF",
                        "282837FF",
                        "1A203EFF"
                    ],
                    "acid": [
                        "24382AFF",
                        "A0582AFF",
                        "FF7A1EFF",
                        "814321FF",
                        "FF7A3DFF"
                    ],
                    "red": [
                        "1F0614FF",
                        "6A1F49FF",
                        "CC428FFF",
                        "521B31FF",
                        "4E1A20FF"
                    ]
                },
                {
                    "id": "dusk",
                    "at": 1.0723683834075928,
                    "blue": [
                        "1D223FFF",
                        "383855FF",
                        "6C5559FF",
                        "181E33FF",
                        "101839FF"
                    ],
                    "acid": [
                        "0E1A16FF",
                        "2E2418FF",
                        "7A3A1AFF",
                        "6B4766FF",
                        "171C22FF"
                    ],
                    "red": [
                        "14030BFF",
                        "3E0F29FF",
                        "792353FF",
                        "451630FF",
                        "411520FF"
                    ]
                },
                {
                    "id": "night",
                    "at": 1.4901316165924072,
                    "blue": [
                        "12192FFF",
                        "1F273CFF",
                        "30384BFF",
                        "181E33FF",
                        "101839FF"
                    ],
                    "acid": [
                        "05060EFF",
                        "0A0D16FF",
                        "141924FF",
                        "181E33FF",
                        "171C22FF"
                    ],
                    "red": [
                        "110309FF",
                        "340B22FF",
                        "621B42FF",
                        "451630FF",
                        "411520FF"
                    ]
                },
                {
                    "id": "predawn",
                    "at": 1.7142857313156128,
                    "blue": [
                        "161D35FF",
                        "272D42FF",
                        "4B4550FF",
                        "181E33FF",
                        "101839FF"
                    ],
                    "acid": [
                        "273530FF",
                        "424D45FF",
                        "6C6955FF",
                        "181E33FF",
                        "171C22FF"
                    ],
                    "red": [
                        "13030BFF",
                        "3A0D26FF",
                        "762251FF",
                        "451630FF",
                        "411520FF"
                    ]
                }
            ]
        }
    ]
}
""";
}
