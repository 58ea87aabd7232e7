namespace Tarnwel;

/// <summary>A body that a player steers; creatures and machines deal with the player through it.</summary>
public abstract class PlayerBody : Entity
{
    /// <summary>Pixels per second, to the right above 0.</summary>
    public float Vx;

    /// <summary>1 is right, −1 is left.</summary>
    public int Facing = 1;

    /// <summary>Side on which a secret room's wall stopped the body in this frame: −1 is left, 1 right, 0 none.</summary>
    internal int Wall;

    /// <summary>Whether the body can act: a machine in one piece, or a pilot who is out on foot.</summary>
    public abstract bool IsWhole { get; }

    /// <summary>
    /// Whether the body is a whole walker that its pilot hasn't left on foot. One whose pilot sits in the titan counts too; the
    /// titan itself and the colossus don't.
    /// </summary>
    public abstract bool Machine { get; }

    /// <summary>Whether enemies may aim at the body.</summary>
    public abstract bool Exposed { get; }

    /// <summary>Whether the body may enter secret places and stay there.</summary>
    public abstract bool SecretGuest { get; }

    /// <summary>Whether a scene moves the body, not the player.</summary>
    public abstract bool InCutscene { get; }

    /// <summary>Area in which the body is hit, without a walker's legs; null for none, as for a wreck: distance counts then.</summary>
    public abstract Rect? Body { get; }

    /// <summary>Like Body, but for creatures that bite near the ground: of a walker only the legs.</summary>
    public virtual Rect? Feet => Body;

    /// <summary>
    /// Strikes the body; returns whether the blow landed. It knocks grams of energy out of a walker, breaks an empty one, blows up
    /// a crawling wreck or leaves it lying, and kills a pilot on foot. A war machine isn't hit this way.
    /// </summary>
    public abstract bool HitByEnemy(float grams);

    /// <summary>
    /// Strikes the body as props do: a walker loses grams and is pushed away from the place, but never breaks. A pilot on foot
    /// dies. Returns whether the blow landed.
    /// </summary>
    /// <param name="knock">Pixels per second of the push.</param>
    public abstract bool Lashed(float grams, float fromX, float knock);

    /// <summary>Pushes a walker: adds to its speed, in pixels per second. Does nothing to other bodies.</summary>
    public abstract void Knock(float vx);

    /// <summary>
    /// Whether creatures can't find the body: in the colossus or a machine of the scale stand, in a secret place, up in the rocket,
    /// away through a portal, while its pilot climbs between walker and titan, or until its flight goes on in a new world.
    /// </summary>
    public bool Concealed
    {
        get
        {
            if (World.I.Alive() is { FlightToGoOn: true }) return true;
            if (this is Astronaut { SeatIndex: 1 }) return SecondHidden;
            if (this is Protagonist hero)
            {
                if (ColossusRig.Carrying(hero) || ColossusField.Holds(hero) || ScaleStand.Rides(hero)) return true;
                if (TitanField.ShowsPilotOf(hero)) return true;
                if (World.I.Lives() && hero != World.I.hero) return OfSecond(hero) && SecondHidden;
            }
            return Protagonist.Hidden;
        }
    }

    /// <summary>
    /// Whether this is the second player's walker. It still is while it goes home after he has left the game: its way may begin
    /// high up at the rocket.
    /// </summary>
    static bool OfSecond(Protagonist hero) => hero == Seat.Second.Hero || hero == World.I.homing;

    static bool SecondHidden => Secrets.SeatInside(1) || RocketDock.SeatUp(1) || OutpostTrip.SeatAway(1);
}
