using System.Collections;

namespace Tarnwel;

/// <summary>
/// Gives a hero a new backpack under a dome. Its owner calls Begin, DropOld and Seated, plays its own show between them, waits
/// until Pouring is false, and calls Finish. If HeroLost, the owner calls Abort instead.
/// </summary>
public sealed partial class PackHandover : Component
{
    /// <summary>Pixels behind the dome's glass up to which creatures in front of it still strike a walker.</summary>
    const float STRUCK = 60;

    /// <summary>The handovers that have begun and not finished.</summary>
    [Party] static readonly List<PackHandover> live = [];

    /// <summary>The owner's name, for the log.</summary>
    string who;

    /// <summary>What the owner itself stands in. The old backpack and what falls out of it are put there, too.</summary>
    SceneObject stage;
    EnergyDome dome;
    int domeHalf;

    /// <summary>World x of the dome's middle.</summary>
    float centerX;

    /// <summary>The other hero, who stands still under the dome.</summary>
    Protagonist held;

    /// <summary>Who is being served; null before Begin and after the end.</summary>
    public Protagonist Hero { get; private set; }

    /// <summary>Whether the hero already wears the new backpack.</summary>
    public bool Swapped { get; private set; }

    /// <summary>Whether the hero wears the new backpack and is still there. Then it needn't be handed over again.</summary>
    public bool Served => Swapped && Hero.Lives();

    /// <summary>
    /// Whether the hero has left the party or his walker, or the walker is wrecked or no longer led by this scene.
    /// </summary>
    public bool HeroLost => !Hero.Lives() || !Hero.Machine || !Hero.InCutscene;
    public float DomeHalf => domeHalf;

    /// <summary>Makes the dome, which stays lowered until Begin.</summary>
    /// <param name="owner">Name with which the lines in the log begin.</param>
    /// <param name="half">Pixels: half the dome's width.</param>
    /// <param name="order">Sorting order of the dome.</param>
    public void Init(string owner, int half, int height, int order)
    {
        (who, stage, domeHalf) = (owner, Object.Parent?.Parent, half);
        dome = new SceneObject("energy_dome", Object).Add<EnergyDome>();
        dome.Init(half, height, order);
    }

    public void SetDomeOrder(int order) => dome.SetOrder(order);

    /// <summary>
    /// Leads the hero under the dome; ends once he is there, the dome is up, and creatures have left it or the wait is over.
    /// </summary>
    /// <param name="packX">World x at which his backpack is to be.</param>
    /// <param name="face">Direction in which he is to look, −1 or 1.</param>
    /// <param name="wait">Seconds after which creatures under the dome no longer matter.</param>
    public IEnumerator Begin(Protagonist hero, float packX, float face, float wait)
    {
        (Hero, centerX) = (hero, Object.Position.X);
        if (!live.Contains(this)) live.Add(this);
        Log.Info($"{who}: выдача — руль у героя отнят");
        dome.Raise();
        hero.BeginCutscene(packX - PackSaddle.StandX(hero.Kind.Sheet.Prefix + "_idle") * face, face);
        for (float waited = 0; !hero.CutsceneArrived || !dome.IsUp || waited < wait && !dome.Clear(); waited += Time.Delta)
            yield return null;
        Log.Info($"{who}: купол встал, {(dome.Clear() ? "под ним никого" : "под ним так и остались: " + dome.Who())}");
    }

    /// <summary>
    /// Tosses off the old backpack and puts on the new one, which is empty, and unseen until <see cref="Seated"/>.
    /// </summary>
    public void DropOld(PackShape next)
    {
        if (!Hero.Lives()) return;
        (planksLeft, planksOut, planking, plankT) = (Hero.PackPlanks, 0, null, OFF);
        Hero.ForgetDuePlanks();
        var picture = Hero.SwapPack(next, instant: false, out var corner, out int facing);
        Hero.HidePack = Swapped = true;
        Toss(picture, corner, facing);
    }

    /// <summary>Shows the new backpack on the hero's back, and lets what was in the old one pour into it.</summary>
    public void Seated()
    {
        if (!Hero.Lives()) return;
        Hero.HidePack = false;
        Sfx.At("workshop_pack_on", Hero.PackCenter.X);
        if (oldPack.Lives()) pourT = 0;
        else PourAtOnce();
    }

    /// <summary>Lowers the dome, gives both heroes back their controls, and gives the partner the same backpack.</summary>
    public void Finish()
    {
        var hero = Hero.Alive();
        Release();
        if (hero == null) return;
        Other(hero)?.TakePackShown(hero.PackShape);
        Log.Info($"{who}: на герое «{hero.PackShape.Title}», руль вернули");
    }

    /// <summary>
    /// Ends the handover at any point. Returns whether the hero is still there and has got his backpack all the same.
    /// </summary>
    public bool Abort()
    {
        Log.Info($"{who}: выдача прервана — героя нет на месте");
        bool served = Served;
        PourAtOnce();
        if (served) Finish();
        else Release();
        return served;
    }

    void Release()
    {
        dome.Lower();
        Hero.Alive()?.EndCutscene();
        held.Alive()?.EndCutscene();
        (Hero, held, Swapped) = (null, null, false);
        live.Remove(this);
    }

    /// <summary>The backpack that a hero gets when his partner's handover ends; null until the partner wears his new one.</summary>
    public static PackShape DueTo(Protagonist p)
    {
        foreach (var handover in live)
            if (handover.Served && Other(handover.Hero) == p) return handover.Hero.PackShape;
        return null;
    }

    /// <summary>The other player's walker; null if he has none, or if p is neither player's.</summary>
    public static Protagonist Other(Protagonist p)
    {
        Protagonist first = World.I.Alive()?.hero.Alive(), second = Seat.Second.Hero.Alive();
        return p == null ? null : p == first ? second : p == second ? first : null;
    }

    /// <summary>The nearest hero with a whole walker, who may have left it for the titan, but not on foot.</summary>
    public static Protagonist Nearest(float x) =>
        World.Nearer(WithWalker(World.I.Alive()?.hero, seat: 0), WithWalker(Seat.Second.Hero, seat: 1), x);

    /// <summary>
    /// Returns the nearest hero within reach who steers his walker, and so can be given a backpack; null for none. Of two heroes,
    /// one who sits in the titan doesn't keep his partner waiting, though his empty walker stands nearer.
    /// </summary>
    public static Protagonist Customer(float x, float reach)
    {
        var nearest = World.Nearer(Steering(World.I.Alive()?.hero, seat: 0), Steering(Seat.Second.Hero, seat: 1), x);
        return nearest != null && Math.Abs(nearest.X - x) < reach ? nearest : null;
    }

    /// <summary>Returns a hero with a whole walker that he has left at most for the titan, not on foot; else null.</summary>
    static Protagonist WithWalker(Protagonist p, int seat) => p.Lives() && p.Machine && World.InWorld(seat) ? p : null;
    static Protagonist Steering(Protagonist p, int seat) => WithWalker(p, seat) is { Steered: true } hero ? hero : null;

    /// <summary>Waits, in seconds of the world's time.</summary>
    public static IEnumerator Pause(float secs)
    {
        for (float until = WorldTime.Now + secs; WorldTime.Now < until;) yield return null;
    }

    protected override void OnFrame()
    {
        if (Hero.Lives()) HoldOther();
        if (oldPack.Lives()) TickOldPack(Time.Delta);
    }

    /// <summary>
    /// Holds the other hero under the dome, unless something else moves his walker. He can't defend himself meanwhile, so he is led
    /// away from the glass.
    /// </summary>
    void HoldOther()
    {
        if (Other(Hero) is not { Steered: true } other || Math.Abs(other.X - centerX) >= domeHalf) return;
        held = other;
        float safe = domeHalf - STRUCK;
        other.BeginCutscene(Math.Clamp(other.X, centerX - safe, centerX + safe), other.Facing);
        Log.Info($"{who}: второй под куполом — стоит до конца выдачи");
    }

    protected override void OnGone()
    {
        live.Remove(this);
        oldPack.Alive()?.Object.Discard();
    }
}
