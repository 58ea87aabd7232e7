namespace Tarnwel;

public enum BankKind { Powerbank, Caravan, None }

public enum GlobeLook { Wastes, Desert, Winter, Islands, City }

/// <summary>What a world of one biome is made of. Cards are read, never changed.</summary>
public sealed class BiomeCard
{
    /// <summary>From 1; the world stores it.</summary>
    public int Number;

    /// <summary>Names the biome's boxes of settings, its sheets and files.</summary>
    public string Key;

    public string Title;
    public MapEdge.Map Edges;

    /// <summary>The boss den that the world gets, or none.</summary>
    public string Boss;

    public BiomeSoil Soil;

    /// <summary>The dust under a hovering walker, and the colours of what it stirs up.</summary>
    public string HoverDust = "hover_dust";
    public Color HoverGrain = new Color32(240, 206, 140, 255);
    public Color HoverPuff = new Color32(250, 232, 188, 255);

    public GroundDecor.Kit Decor;
    public string[] Scenery;
    public string BaseBackdrop;
    public IReadOnlyList<Fauna.Kind> Fauna;

    /// <summary>What the hero starts on.</summary>
    public WalkerKind Walker;

    public bool Quarters;
    public bool Forest;
    public bool Derelict;
    public bool Glassworks;
    public bool OracleDunes;
    public bool ColossusYard;
    public bool Shaft = true;

    /// <summary>The pets that can be found here.</summary>
    public string[] Pets = [];

    public BankKind Bank;
    public GlobeLook Globe;

    /// <summary>The ending of the names of sheets that are tinted for this biome.</summary>
    public string Tint;

    /// <summary>The world gets straits.</summary>
    public bool Water;

    /// <summary>The sheet's variant for this biome, where there is one.</summary>
    public string Tinted(string name) => Tint != null && Tex.Maybe(name + Tint) != null ? name + Tint : name;
}
