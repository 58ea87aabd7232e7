namespace Tarnwel;

/// <summary>
/// How ruined the headquarters, the factory, the charge station or the power bank is. In a new base they are complete ruins;
/// repairmen weld the ruin away from five places along the front, and it never comes back.
/// </summary>
public sealed partial class Decay
{
    /// <summary>Minimum seconds in which a complete ruin is mended, whatever the settings say.</summary>
    const float LEAST_TIME = 1;

    static readonly int OutlineId = Shaders.Id("_Outline");

    /// <summary>Places where a repairman stands, in halves of the building's width from its middle.</summary>
    static readonly float[] SPOTS = [-0.78f, -0.4f, 0, 0.4f, 0.78f];

    readonly Entity owner;
    readonly SpriteRenderer sr;
    readonly Sprite[] frames;
    readonly float half;

    /// <param name="sheet">Name of the sheet of ruins, which goes from no ruin to all of it.</param>
    /// <param name="half">Half the building's width in pixels.</param>
    public Decay(Entity owner, string sheet, int order, float half, float ruin)
    {
        (this.owner, this.half) = (owner, half);
        frames = Tex.Frames(sheet);
        sr = owner.Object.AddSprite("ruin", SnowCore.Wintry(owner) ? Pallor.Winter : World.LitMaterial, order);
        Ruin = Maths.Clamp01(ruin);
        Show();
        World.I.Decays.Add(this);
    }

    public Entity Building => owner;
    public float X => owner.X;

    /// <summary>How ruined the building is: 0 is whole, 1 a ruin.</summary>
    public float Ruin { get; private set; }
    public bool Whole => Ruin <= 0;
    public Robot Mender => Robot.HolderOf(Robot.Claim.Ruin, this);

    /// <summary>Last: index of the picture of a complete ruin. Step: that of the picture for the present ruin.</summary>
    int Last => Math.Max(frames.Length - 1, 0);
    int Step => Maths.RoundInt(Ruin * Last);

    /// <summary>Returns world x of the i-th place where a robot stands to mend the building; the numbers wrap around.</summary>
    public float SpotX(int i) => X + SPOTS[Wrap(i)] * half;

    /// <summary>Returns the direction from a place towards the building's middle, −1 or 1.</summary>
    public int SpotFacing(int i) => SPOTS[Wrap(i)] > 0 ? -1 : 1;

    public int NearestSpot(float x)
    {
        int nearest = 0;
        for (int i = 1; i < SPOTS.Length; i++)
            if (Math.Abs(SpotX(i) - x) < Math.Abs(SpotX(nearest) - x)) nearest = i;
        return nearest;
    }

    /// <summary>
    /// Mends the building for one frame, with the torch at this place; returns true when the building is whole.
    /// </summary>
    public bool Mend(float dt, Vector2 at)
    {
        if (Whole) return true;
        int before = Step;
        Ruin -= dt / Math.Max(LEAST_TIME, GameConfig.I.robots.buildingRepairTime);
        if (Ruin * Last < 0.5f) Ruin = 0;
        if (Step == before) return Whole;
        Show();
        World.I.WeldSparks(at);
        World.I.MachinePuff(at, big: false);
        return Whole;
    }

    /// <summary>Sets how ruined the building is, be it more or less than now. Whoever mends it is let go.</summary>
    public void Restore(float ruin)
    {
        Ruin = Maths.Clamp01(ruin);
        Robot.ReleaseAll(Robot.Claim.Ruin, this);
        Show();
    }

    /// <summary>Draws the ruin right in front of the building's picture, and in the same way.</summary>
    public void Follow(SpriteRenderer building) =>
        (sr.Order, sr.Color, sr.Material) = (building.Order + 1, building.Color, building.Material);

    void Show()
    {
        sr.Enabled = Step > 0;
        if (frames.Length == 0) return;
        sr.Sprite = frames[Step];
        // Snow goes by the outline of the complete ruin, which is the building's, and not by that of each plate that is left.
        sr.Values.Set(OutlineId, new Vector4(frames[Last].Rect.Min - frames[Step].Rect.Min, 0, 0));
    }

    static int Wrap(int i) => Maths.Repeat(i, SPOTS.Length);
}
