namespace Tarnwel;

/// <summary>The mast at a lying wreck, through which the partner pays for its repair.</summary>
[NotSaved("часть развалин героя: пока кто-то лежит, партия не пишется (World.Settled)")]
public class HeroWreckMast : Entity
{
    [Party] public static readonly List<HeroWreckMast> All = [];

    /// <summary>The hero who lies there.</summary>
    public Protagonist Owner;

    /// <summary>Grams of energy paid so far.</summary>
    float paid;
    Vector2 foot;

    /// <summary>Grams of energy that the repair costs.</summary>
    public static float Price => Math.Max(1, GameConfig.I.coop.liftPrice);

    public bool Full => Grams.Enough(paid, Price);

    /// <param name="foot">Place of the mast's foot, from the owner's place.</param>
    public static HeroWreckMast Create(Protagonist owner, Vector2 foot)
    {
        var mast = new SceneObject("HeroWreckMast", owner.Object.Parent).Add<HeroWreckMast>();
        (mast.Owner, mast.foot, mast.X) = (owner, foot, owner.X);
        mast.SetBand(owner.Band);
        mast.SetupAntenna();
        All.Add(mast);
        return mast;
    }

    public override bool HasAntenna() => CanAccept();
    public override Vector2 AntennaFoot() => foot;
    public override float AntennaLen() => GameConfig.I.beam.liedMast;
    public override bool CanAccept() => Owner.Lives() && !Full;
    public override float Charge(float amount) => CanAccept() ? Grams.Pour(ref paid, Price, amount) : 0;
    public override float Owed => CanAccept() ? Math.Max(0, Price - paid) : 0;

    protected override void OnFrame()
    {
        if (!Owner.Lives())
        {
            Object.Discard();
            return;
        }
        X = Owner.X;
        UpdateAntennaLight();
        DrawAntenna();
    }

    protected override void OnGone() => All.Remove(this);
}
