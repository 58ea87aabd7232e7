namespace Tarnwel;

// The form in which the configuration file holds the sky's palettes.
public static partial class SkyGradients
{
    [Serializable]
    public class FileData
    {
        public FileBiome[] biomes = [];
        public FileTabs[] tabs = [];
    }

    [Serializable]
    public class FileBiome
    {
        public string biome;

        /// <summary>Height of the horizon as a share of the view.</summary>
        public float horizon;
        public FileState[] states = [];
    }

    /// <summary>
    /// One hour of the sky. It has a palette for air that can be breathed, one for air that can't, and one for a red sky;
    /// each holds five colours as RRGGBBAA: the sky's three bands from the top down, the light and the haze.
    /// </summary>
    [Serializable]
    public class FileState
    {
        public string id;

        /// <summary>Time of day: 0 to 1 through the day, 1 to 2 through the night.</summary>
        public float at;
        public string[] blue;
        public string[] acid;
        public string[] red;
    }

    /// <summary>The kits (full sets of states) that a biome is offered besides its own.</summary>
    [Serializable]
    public class FileTabs
    {
        public string biome;

        /// <summary>Name of the offer that the biome shows; empty if it shows its own palettes.</summary>
        public string tab = "";
        public FileOffer[] offers = [];
    }

    [Serializable]
    public class FileOffer
    {
        public string name;
        public FileState[] states = [];
    }

    /// <summary>The form of the built-in palettes.</summary>
    [Serializable]
    public class BakedFile
    {
        public FileBiome[] biomes = [];
    }

    /// <summary>The palettes' older form: one set for all biomes.</summary>
    [Serializable]
    public class OneKit
    {
        /// <summary>Like FileBiome.states.</summary>
        public FileState[] mineSet = [];
        public float horizon;
    }

    [Serializable]
    public class OneKitFile
    {
        public OneKit skyPalettes;
    }

    /// <summary>Takes palettes of the older form out of a configuration text, unless there are newer ones.</summary>
    public static void AdoptFile(string json, FileData into)
    {
        if (into is { biomes.Length: 0 }) Adopt(Json.Read<OneKitFile>(json)?.skyPalettes, into);
    }

    /// <summary>Gives every biome the palettes of the older form, unless there are newer ones.</summary>
    public static void Adopt(OneKit one, FileData into)
    {
        if (one == null || into is not { biomes.Length: 0 } || one.mineSet.Length == 0 && one.horizon == 0) return;
        into.biomes = Array.ConvertAll(Biomes.All, biome => new FileBiome
        {
            biome = biome.Key,
            horizon = one.horizon,
            states = one.mineSet,
        });
    }
}
