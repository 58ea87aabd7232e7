namespace Tarnwel;

// The energy mast: an antenna that a thing puts up when a hero's beam chooses it.
public partial class Entity
{
    // The light on the tip while a hero's beam would go there, while it does, and otherwise.
    public static readonly Color ANTENNA_READY = new(0.55f, 0.95f, 1);
    public static readonly Color ANTENNA_TARGET = new(0.85f, 1, 1);
    public static readonly Color ANTENNA_TIP = new(0.45f, 0.88f, 1);

    /// <summary>The blue of energy.</summary>
    public static readonly Color ENERGY = new(0, 0.7647f, 1);

    /// <summary>
    /// What AntennaLen returns for things that don't set their own, in pixels. None of them ever shows a mast,
    /// though HasMast is true.
    /// </summary>
    public const int ANTENNA_LEN = 24;

    /// <summary>Radians per second at which the light on the tip pulses: usually, and while a beam is there.</summary>
    const float TIP_BREATH = 5.5f, BEAMED_BREATH = 7.14f;

    /// <summary>Length in pixels up to which a thing counts as having no mast.</summary>
    const float NO_MAST = 0.01f;

    /// <summary>The light on the mast's tip; null for a thing that never called SetupAntenna.</summary>
    public Light2D AntennaLight { get; private set; }

    /// <summary>Pixels by which a developer has moved the mast's foot from its usual place.</summary>
    public Vector2 MastNudge;

    /// <summary>
    /// Pixels by which snow lifts a crawling wreck and its mast; 0 for all else. Beams choose their targets without it.
    /// </summary>
    protected virtual float SnowLift => 0;

    /// <summary>True to show the mast whatever the beam does.</summary>
    public bool ForceMast;

    /// <summary>How far the mast is out, from 0 to 1.</summary>
    protected float antennaOut;
    LightCore.MastLamp mastCone;
    EnergyMast.FlowClock flowClock;

    /// <summary>
    /// Whether a beam can go to the thing now: mostly only while it would take or give energy. Whether it has a mast is HasMast.
    /// </summary>
    public virtual bool HasAntenna() => CanAccept() || CanSupply();
    /// <summary>Place of the mast's foot, relative to Pos. A beam meets a thing without a mast there.</summary>
    public virtual Vector2 AntennaFoot() => default;
    /// <summary>Place, relative to Pos, at which beams will meet the thing once it is dug out or built; null for none.</summary>
    public virtual Vector2? LaterTip => null;
    /// <summary>Length of the whole mast in pixels, also while it is in; 0 for a thing to which beams go without one.</summary>
    public virtual float AntennaLen() => ANTENNA_LEN;

    /// <summary>True if the mast is in at first and comes out for a beam. Only things without a mast return false.</summary>
    public virtual bool AntennaDeploys => true;
    /// <summary>Whether the mast should be out now.</summary>
    public virtual bool AntennaWanted() => !AntennaDeploys || HasAntenna() && BeamChosen();

    /// <summary>Whether the light on the tip is that of a chosen mast, ANTENNA_READY.</summary>
    public virtual bool AntennaActive() => BeamChosen();

    /// <summary>Whether the thing's own mast throws a cone of light. A hero's comes from the mast on his backpack.</summary>
    public virtual bool OwnMastCone => true;
    public virtual int AntennaOrder => Band + 11;

    /// <summary>Whether the mast is out whatever the beam does: for ForceMast, or while a developer moves things by hand.</summary>
    public bool MastForced => (Cheats.Move || ForceMast) && HasMast;

    /// <summary>Whether AntennaLen gives the thing a mast, in or out.</summary>
    protected bool HasMast => AntennaLen() > NO_MAST;

    /// <summary>True if a hero's beam would go to this thing.</summary>
    public bool BeamChosen() => World.I.Lives() && World.I.BeamChooser(this) >= 0;

    /// <summary>True while a hero's beam is at this thing.</summary>
    public bool IsBeamTarget() => World.I.Lives() && World.I.BeamHeldBy(this);

    /// <summary>Pixels of the mast that show now.</summary>
    public float AntennaExtent()
    {
        float len = AntennaLen();
        if (len <= NO_MAST || antennaOut <= 0) return 0;
        EnergyMast.Split(len, out float second, out float third);
        return EnergyMast.Shown(antennaOut, second, third, EnergyMast.Top(len, second, third));
    }

    /// <summary>Brightness of the pulsing light on a tip, from 0 to 1; all tips pulse together.</summary>
    public static float TipBreath() => Maths.Sin(WorldTime.Now * TIP_BREATH) * 0.5f + 0.5f;

    /// <summary>Place of the mast's tip, relative to Pos.</summary>
    public Vector2 AntennaTip() => AntennaFoot() + MastNudge + new Vector2(0, SnowLift + AntennaExtent());

    /// <summary>The point to which beams attach.</summary>
    public Vector2 BeamAnchor() => Pos + AntennaTip();

    /// <summary>Makes the mast's light. Called once, after the sprite is there.</summary>
    protected void SetupAntenna()
    {
        antennaOut = AntennaDeploys ? 0 : 1;
        AntennaLight = World.MakeLight(Object, AntennaTip(), intensity: 0, ANTENNA_READY, scale: 0.3f, managed: false);
        AntennaLight.Enabled = false;
        if (HasMast && OwnMastCone) mastCone = LightCore.Mast(Object);
    }

    /// <summary>Moves the mast in or out and updates its light. Called each frame, before the mast is drawn.</summary>
    protected void UpdateAntennaLight()
    {
        float target = AntennaWanted() || MastForced ? 1 : 0;
        antennaOut = Maths.Toward(antennaOut, target, GameConfig.I.beam.antennaSpeed * Time.Delta);
        var tip = AntennaTip();
        mastCone?.Aim(Pos + tip, AntennaLen(), antennaOut);
        if (!AntennaLight.Lives()) return;
        if (!HasAntenna())
        {
            AntennaLight.Enabled = false;
            return;
        }
        AntennaLight.Object.LocalPosition = tip;
        float breath = TipBreath();
        if (IsBeamTarget()) ShineTip(ANTENNA_TARGET, Maths.Sin(WorldTime.Now * BEAMED_BREATH) * 0.18f + 0.9f, 0.5f);
        else if (AntennaActive()) ShineTip(ANTENNA_READY, breath * 0.5f + 0.18f, 0.3f);
        else if (AntennaExtent() > 0.5f) ShineTip(ANTENNA_TIP, breath * 0.42f + 0.06f, 0.22f);
        else AntennaLight.Enabled = false;
    }

    protected void DrawAntenna()
    {
        if (antennaOut > 0.01f && HasMast) DrawEnergyMast();
    }

    void ShineTip(Color color, float intensity, float scale)
    {
        AntennaLight.Enabled = true;
        AntennaLight.Color = color;
        AntennaLight.Intensity = intensity;
        World.SetLightScale(AntennaLight, scale);
    }

    /// <summary>Fractions of a unit by which the sprite's pixels are shifted against whole units.</summary>
    public Vector2 PixelPhase()
    {
        float pivot = spr.Lives() && spr.Sprite.Lives() ? spr.Sprite.PivotPixels.X : 0;
        return new(Maths.Repeat(Pos.X - pivot, 1), Maths.Repeat(Pos.Y, 1));
    }

    /// <summary>World place of the mast's foot, its height moved onto a row of the sprite's pixels.</summary>
    public Vector2 MastBase()
    {
        var foot = Pos + AntennaFoot() + MastNudge + new Vector2(0, SnowLift);
        return new(foot.X, EnergyMast.SnapFoot(foot.Y, PixelPhase()));
    }
}
