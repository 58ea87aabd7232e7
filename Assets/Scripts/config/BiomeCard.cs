namespace Tarnwel;

/// <summary>What gives back more energy than it was given: the power bank, or a caravan in its place.</summary>
public enum BankKind { Powerbank, Caravan, None }

/// <summary>How a biome looks on the planet, as seen from orbit and on the hologram there.</summary>
public enum GlobeLook { Wastes, Desert, Winter, Islands, City }

/// <summary>Everything that makes a world of one biome. Cards are read, never changed.</summary>
public sealed class BiomeCard
{
    /// <summary>Number of the biome, from 1: <see cref="World.Biome"/> while the party is there.</summary>
    public int Number;

    /// <summary>Name of the biome in its boxes of settings, its sheets and its files.</summary>
    public string Key;

    public string Title;

    /// <summary>The kinds of end that the map has on the left and on the right.</summary>
    public MapEdge.Map Edges;

    /// <summary>Key of the boss den that the world gets, or null.</summary>
    public string Boss;

    public BiomeSoil Soil;

    /// <summary>Sheet of the dust under a hovering machine.</summary>
    public string HoverDust = "hover_dust";

    /// <summary>Colours of the grains and the clouds of dust that a hovering machine stirs up.</summary>
    public Color HoverGrain = new Color32(240, 206, 140, 255);
    public Color HoverPuff = new Color32(250, 232, 188, 255);

    /// <summary>Colour of the clouds' shaded sides by day.</summary>
    public Color CloudShade = new Color32(188, 210, 224);

    /// <summary>How high clouds tower compared with those of the wastes.</summary>
    public float CloudTower = 1;

    /// <summary>Colour of what a hurricane fills the air with: sand, snow or spray.</summary>
    public Color StormAir = new Color32(204, 158, 107);

    public GroundDecor.Kit Decor;

    /// <summary>Sheets of the large places in the distance.</summary>
    public string[] Scenery;

    /// <summary>Sheet of the large place behind the base, or null.</summary>
    public string BaseBackdrop;
    public IReadOnlyList<Fauna.Kind> Fauna;

    /// <summary>The walker that a party gets in this biome: new heroes start in it.</summary>
    public WalkerKind Walker;

    /// <summary>Whether silhouettes of ruined houses stand behind the ground.</summary>
    public bool Quarters;

    /// <summary>Whether there is a wood, and a den in it.</summary>
    public bool Forest;

    /// <summary>Whether there are the wreck of a spaceship and the workshop that prints backpacks.</summary>
    public bool Derelict;

    /// <summary>Whether there is a ruin with mirrors that a player can turn to melt its glass.</summary>
    public bool Glassworks;

    /// <summary>Whether there are dunes with the oracle, an idol that makes a better backpack for a hero.</summary>
    public bool OracleDunes;

    /// <summary>Whether the colossus, a war machine that players board, stands in its yard.</summary>
    public bool ColossusYard;

    /// <summary>Whether there is the shaft in which a titan is put together from its wreck.</summary>
    public bool Shaft = true;

    /// <summary>Keys of the pets that can be found in this biome.</summary>
    public string[] Pets = [];

    public BankKind Bank;
    public GlobeLook Globe;

    /// <summary>Ending of the names of sheets that are tinted for this biome; null if none are.</summary>
    public string Tint;

    /// <summary>Whether the world gets straits.</summary>
    public bool Water;

    /// <summary>Returns the name of a sheet's variant for this biome, or the sheet's own name if there is none.</summary>
    public string Tinted(string name) => Tint != null && Tex.Maybe(name + Tint) != null ? name + Tint : name;
}
