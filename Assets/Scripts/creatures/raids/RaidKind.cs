namespace Tarnwel;

/// <summary>
/// A kind of creature, as raids see it; some never raid. When and how often it comes is read from the settings at the moment
/// of use, so what describes a kind holds readers, not numbers.
/// </summary>
public abstract class RaidKind
{
    // Read the settings behind FromSol, Weight and PerNight; null for a kind without such a setting.
    protected Func<GameConfig.EnemyCfg, float> from;
    protected Func<GameConfig.EnemyCfg, float> weight;
    protected Func<GameConfig.EnemyCfg, float> perNight;

    /// <summary>Reads the biomes in which the kind lives, as the bits of a <see cref="HomesAttribute"/>; null for all.</summary>
    protected Func<GameConfig.EnemyCfg, float> homes;

    public string Title { get; protected init; }

    /// <summary>Number in the <see cref="Bestiary"/>; 0 when the kind isn't listed there.</summary>
    public int Number { get; protected set; }

    /// <summary>Makes a creature of the kind, for <see cref="World.Hatch"/> to bring into the world.</summary>
    public Func<Enemy> Make { get; protected set; }
    public Type Class { get; protected set; }

    /// <summary>The first night in a biome on which the kind may come, from 1; 0 for one that raids don't draw.</summary>
    public int FromSol => from == null ? 0 : Math.Max(Whole(from), 1);

    /// <summary>How readily the kind is drawn for a night's crowd.</summary>
    public float Weight => weight == null ? 0 : Math.Max(weight(GameConfig.I.enemies), 0);

    /// <summary>The most that come in a night, on both sides together; 0 for no limit.</summary>
    public int PerNight => Whole(perNight);

    public bool LivesOn(BiomeCard biome) => homes == null || HomesAttribute.Has(homes(GameConfig.I.enemies), biome);

    /// <summary>Whether the kind lives in the present biome.</summary>
    public bool Here => LivesOn(Biomes.Current);

    /// <summary>A setting as a count: rounded, and at least 0. A missing setting, NaN and infinity give 0.</summary>
    protected static int Whole(Func<GameConfig.EnemyCfg, float> setting)
    {
        float value = setting?.Invoke(GameConfig.I.enemies) ?? 0;
        return float.IsFinite(value) ? Math.Max(Maths.RoundInt(value), 0) : 0;
    }
}

/// <summary>Calls that fill in a row of the catalogue; each returns the kind itself, so that they can be chained.</summary>
public abstract class RaidKind<TKind> : RaidKind where TKind : RaidKind<TKind>
{
    /// <summary>Sets the kind's number in the <see cref="Bestiary"/>.</summary>
    public TKind Num(int number)
    {
        Number = number;
        return (TKind)this;
    }

    public TKind Night(
        Func<GameConfig.EnemyCfg, float> from, Func<GameConfig.EnemyCfg, float> weight, Func<GameConfig.EnemyCfg, float> perNight)
    {
        (this.from, this.weight, this.perNight) = (from, weight, perNight);
        return (TKind)this;
    }

    public TKind Homes(Func<GameConfig.EnemyCfg, float> homes)
    {
        this.homes = homes;
        return (TKind)this;
    }

    public TKind Born<T>() where T : Enemy, new()
    {
        Class = typeof(T);
        Make = CreatureMaker<T>.Make;
        return (TKind)this;
    }
}
