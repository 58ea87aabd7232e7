namespace Tarnwel;

/// <summary>
/// One of the six parts of a broken titan. Once a part is paid for, builders haul it into the shaft. In a new world, a first set
/// lies beside the shaft.
/// </summary>
[NotSaved("обломок Титана: пишется в записи Титана (TitanSave.wrecks)")]
public sealed partial class TitanWreckPart : Entity
{
    public const string HEAD = "head";

    /// <summary>Pixels ahead of the head's middle at which the pilot climbs out.</summary>
    const float EYE_EDGE = 13;

    /// <summary>Sorting order of the first part's picture: in front of the shaft that it falls into, and behind all who walk.</summary>
    const int ORDER = 3176;

    /// <summary>Sorting order of the lights on the parts, in front of all parts.</summary>
    const int LIGHTS_ORDER = ORDER + 6;

    /// <summary>Sorting order of dirt within the part's band. It flies in front of those who walk.</summary>
    const int L_DIRT = 9;

    public static readonly string[] SHEETS = [HEAD, "torso", "larm", "rarm", "lleg", "rleg"];

    /// <summary>
    /// Place of the energy mast on each part, from the middle of the part's lower edge. It depends on how the art tool's
    /// WreckSheets paints the part.
    /// </summary>
    static readonly Dictionary<string, Vector2> MAST = new()
    {
        [HEAD]    = new(0.5f, 33),
        ["torso"] = new(2.5f, 42),
        ["larm"]  = new(18, 21),
        ["rarm"]  = new(10.5f, 33),
        ["lleg"]  = new(-1.5f, 41),
        ["rleg"]  = new(-44, 42),
    };

    [Party] public static readonly List<TitanWreckPart> All = [];

    /// <summary>Place of the energy mast as long as the part isn't mirrored, from the middle of its lower edge.</summary>
    Vector2 baseMast;

    /// <summary>A white copy of the part's picture, which lights it up while a hero's beam would go to it.</summary>
    SpriteRenderer veil;
    float paid;

    public string Sheet { get; private set; }
    public bool Flip { get; private set; }

    /// <summary>Half the part's width in pixels.</summary>
    public float Half { get; private set; }

    /// <summary>Height of the part in pixels.</summary>
    public float Height { get; private set; }

    /// <summary>Grams of energy paid for hauling the part. Once all is paid, they are spent and the part is ordered.</summary>
    public float Paid => paid;

    /// <summary>True once builders are to fetch the part.</summary>
    public bool Ordered { get; private set; }

    /// <summary>Place at which the pilot climbs out of the head.</summary>
    public float EyeEdge => X + Mirror * EYE_EDGE;

    /// <summary>Whether the code has unlocked the shaft, so that parts can be paid for.</summary>
    public static bool Unlocked => TitanShaft.I.Alive() is { Open: true };

    /// <summary>Grams that hauling a part costs.</summary>
    public static float Price => Math.Max(1, Maths.Round(Cfg.haulPrice));

    internal int Mirror => Flip ? -1 : 1;
    static GameConfig.TitanCfg Cfg => GameConfig.I.titan;

    public static TitanWreckPart Spawn(World w, string sheet, float x)
    {
        var part = new SceneObject("TitanWreck_" + sheet, w.Stage).Add<TitanWreckPart>();
        part.Init(x, sheet);
        return part;
    }

    void Init(float x, string sheet)
    {
        (X, Sheet, Half) = (Maths.Round(x), sheet, World.WreckHalf(sheet));
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        int order = ORDER + Array.IndexOf(SHEETS, sheet);
        Height = MakeSprite(Tex.Frames("titan_wreck_" + sheet), order).Sprite?.Rect.H ?? 0;
        baseMast = MAST.GetValueOrDefault(sheet, new(0, Height));
        SetupAntenna();
        All.Add(this);
    }

    public void SetFlip(bool flip) => Spr.FlipX = Flip = flip;

    /// <summary>Returns the part of this sheet that isn't in the shaft yet, or null.</summary>
    public static TitanWreckPart Lying(string sheet)
    {
        foreach (var part in All)
            if (part.Lives() && !part.Falling && part.Sheet == sheet) return part;
        return null;
    }

    /// <summary>Removes all parts. For launch keys that bring a titan, or parts, of their own.</summary>
    public static void ClearAll()
    {
        foreach (var part in All.ToArray()) part.Object.Discard();
        All.Clear();
    }

    protected override void OnGone() => All.Remove(this);

    public override bool CanAccept() => !Ordered && !Falling && !Flying && Unlocked;
    public override float Owed => Math.Max(0, Price - paid);
    public override Vector2 AntennaFoot() => new(baseMast.X * Mirror, baseMast.Y);
    public override float AntennaLen() => GameConfig.I.beam.titanWreckMast;

    public override float Charge(float amount)
    {
        if (!CanAccept()) return 0;
        float poured = Grams.Pour(ref paid, Price, amount);
        if (!Grams.Enough(paid, Price)) return poured;
        (paid, Ordered) = (0, true);
        Say("оплачен, ждёт строителя");
        return poured;
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        if (!Spr.Lives()) return;
        if (Falling) Fall(dt);
        else if (Flying) Fly(dt);
        // InMouth doesn't only ask: it tips in a part that lies over the open shaft. It mustn't do so during a pause.
        else if (dt <= 0 || !InMouth()) Lie(dt);
    }

    void Lie(float dt)
    {
        var hauler = Ordered ? Hauler.Alive() : null;
        if (dt > 0) Slide(hauler, dt);
        Scrape(dt);
        if (hauler != null) DrawRope(hauler);
        UpdateAntennaLight();
        DrawAntenna();
        if (Ordered && hauler == null)
        {
            var foot = AntennaFoot();
            Blinker.Call(Robot.Role.Builder, Maths.Round(X + foot.X, foot.Y) - Vector2.UnitX, LIGHTS_ORDER, height: 2,
                Blinker.Seed(this), call: true);
        }
        bool chosen = AntennaWanted();
        if (chosen && InviteLightsData.Wreck.TryGetValue(Sheet, out var paths))
            InviteLights.Draw(this, new(X, 0), paths, Flip, LIGHTS_ORDER);
        TitanField.Veil(ref veil, Spr, chosen ? Maths.Clamp01(GameConfig.I.highlight.wreck) : 0);
    }

    void Say(string what) => Log.Info($"Обломок Титана {Object.Name}: {what}");
}
