namespace Tarnwel;

/// <summary>A dome of energy, half an ellipse, that keeps creatures and shots out while a hero is given a backpack.</summary>
public sealed partial class EnergyDome : Component
{
    /// <summary>Seconds in which the dome rises, and in which it falls.</summary>
    const float RISE = 1.4f, FALL = 1;

    /// <summary>Pixels that stay free between the glass and a mover's front.</summary>
    const float GAP = 2;

    /// <summary>Speed of enemies that must leave the dome, as a multiple of their walk. Grazers have a DOME_PACE.</summary>
    public const float LEAVE = 1.5f;

    [Party] static readonly List<EnergyDome> all = [];

    /// <summary>Half the dome's width, and its height, in pixels.</summary>
    int rx, ry;

    /// <summary>
    /// Seconds: counts up to RISE while the dome rises (from 0, or from where its fall was stopped), and down from FALL to 0
    /// while it falls.
    /// </summary>
    float t;
    bool rising, falling;

    /// <summary>Half the dome's width in pixels.</summary>
    public float Half => rx;
    public float X => Object.Position.X;

    /// <summary>Whether the dome holds things off: from the first frame of its rise to the first of its fall.</summary>
    public bool Solid => !falling && (rising || t > 0);
    public bool IsUp => !falling && t >= RISE;
    public bool IsDown => !rising && !falling && t <= 0;

    public void Init(int halfWidth, int height, int sortingOrder)
    {
        (rx, ry, order) = (halfWidth, height, sortingOrder);
        BuildPath();
        BuildTexture();
        all.Add(this);
    }

    public void Raise()
    {
        if (!IsUp) (rising, falling) = (true, false);
    }

    public void Lower()
    {
        if (falling || IsDown) return;
        (rising, falling, t) = (false, true, FALL);
        Scatter();
    }

    /// <summary>Whether no creature and no animal is under the dome.</summary>
    public bool Clear()
    {
        if (!World.I.Lives()) return true;
        foreach (var creature in World.I.Enemies)
            if (IsUnder(creature)) return false;
        if (!Fauna.I.Lives()) return true;
        foreach (var animal in Fauna.I.Beasts)
            if (IsUnder(animal)) return false;
        return true;
    }

    /// <summary>Names who is under the dome, for the log.</summary>
    public string Who()
    {
        if (!World.I.Lives()) return "";
        var names = World.I.Enemies.Where(IsUnder).Select(creature => Entry(creature.GetType().Name, creature));
        if (Fauna.I.Lives())
            names = names.Concat(Fauna.I.Beasts.Where(IsUnder)
                .Select(animal => Entry("зверь " + (animal.kind?.Key ?? animal.Object.Name), animal)));
        return string.Join(", ", names);

        string Entry(string name, Entity e) => FormattableString.Invariant($"{name} {Maths.RoundInt(e.X - X):+0;-0}");
    }

    bool IsUnder(Entity e) => e.Lives() && Covers(e.X);

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        clock += dt;
        if (rising && (t += dt) >= RISE) (t, rising) = (RISE, false);
        if (falling && (t -= dt) <= 0) (t, falling) = (0, false);
        AgeRipples(dt);
        Paint();
    }

    protected override void OnGone() => all.Remove(this);
}
