namespace Tarnwel;

// Effects that play once at a place in the world.
public partial class World
{
    /// <summary>Number of creatures that left a vapour, and of the big ones among them, whose vapour has sparks.</summary>
    public int Vapors, VaporSparks;

    /// <summary>Shows a creature's violet burst, as when it dies or is hurt.</summary>
    /// <param name="tiny">True for a few dots instead, as from a small creature.</param>
    /// <param name="owner">Who bursts. If it has nothing to do with creatures, a machine's burst or smoke is shown.</param>
    public void Puff(Vector2 at, bool tiny, object owner) => Start<Puff>("Puff").InitCreature(at, tiny, owner);

    /// <summary>Shows the vapour that a creature leaves, and counts it in Vapors and VaporSparks.</summary>
    /// <param name="aim">Height in pixels at which shots aim. It tells how big the creature was.</param>
    public void CreatureVapor(Vector2 at, bool tiny, float aim)
    {
        Vapors++;
        if (Vapor.IsBig(aim, tiny)) VaporSparks++;
        Start<Vapor>("Vapor").Init(at, aim, tiny);
    }

    /// <param name="big">True for a machine's burst, false for a wisp of smoke.</param>
    public void MachinePuff(Vector2 at, bool big) => Start<Puff>("Smoke").InitMachine(at, big);
    public void GroundPuff(Vector2 at) => Start<Puff>("GroundPuff").InitGround(at);

    /// <param name="dir">Direction in which the dust flies, −1 or 1.</param>
    /// <param name="strength">Amount of dust, 0 to 1.</param>
    public void DragDust(Vector2 at, int dir, float strength) => ScrapeDust.Rise(Stage, at, dir, strength);
    public void Sparks(Vector2 at) => Tarnwel.Puff.Sparks(Stage, at);
    public void HotSparks(Vector2 at) => Tarnwel.Puff.Sparks(Stage, at, warm: true);
    public void WeldSparks(Vector2 at) => Tarnwel.Puff.Sparks(Stage, at, welding: true);
    public void AcidHiss(Vector2 at) => Start<AcidHiss>("Hiss").Init(at);

    /// <summary>Shows a gram of energy that goes down a mast.</summary>
    /// <param name="taker">The thing with the mast; null in the effect designer.</param>
    public void AbsorbGram(Vector2 tip, Vector2 foot, Color col, Entity taker = null) =>
        Under<Absorb>(Stage).Init(tip, foot, col, taker);

    /// <summary>A planter robot's ray down to the ground.</summary>
    /// <param name="ground">Height at which the ray ends.</param>
    public void SowRay(Vector2 at, float ground, int order) => Start<Sow>("Sow").Init(at, ground, order);
    public void WaterSpray(Vector2 at, int dir, float strength, int order) =>
        Start<Spray>("Spray").Init(at, dir, strength, order);

    /// <summary>The look and the sound of a big explosion.</summary>
    /// <param name="nuke">True for a still bigger one: of a wreck, or of a walker on its way home without a player.</param>
    public void Explode(Vector2 ground, bool nuke = false)
    {
        Start<Blast>("Blast").Init(ground, nuke);
        Sfx.At("hero_blast", ground.X);
    }

    /// <summary>Shows how a machine bursts.</summary>
    /// <param name="body">The machine, whose pictures break to pieces.</param>
    /// <param name="under">What the burst is drawn behind, such as the machine's wreck.</param>
    public void MachineBurst(Vector2 at, Component body = null, Entity under = null)
    {
        var puff = Start<Puff>("BotPuff");
        puff.InitMachine(at, big: true);
        if (under.Lives()) puff.Behind(under.Band);
        Boom.Spawn(at, Boom.Kind.Machine, body, tiny: false);
    }

    /// <summary>Shows how a creature bursts.</summary>
    /// <param name="aim">Height in pixels at which shots aim. It tells how big the creature is.</param>
    public void CreatureBurst(Vector2 at, Component body, bool tiny, float aim)
    {
        Puff(at, tiny, body);
        Boom.Spawn(at, Boom.Kind.Creature, body, tiny);
        CreatureVapor(at, tiny, aim);
    }

    /// <summary>Puts a new effect or shot on the stage.</summary>
    internal T Start<T>(string name) where T : Component, new() => new SceneObject(name, Stage).Add<T>();
}
