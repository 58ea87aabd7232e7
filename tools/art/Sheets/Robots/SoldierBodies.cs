using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// What robots that fight have in common: a barrel chest with a chevron. In a crowd only the vest and what stands beside the
/// helmet are seen, so both differ from weapon to weapon, and the point of each rest is made above the helmet. The game's shots
/// begin close to the chest, so the guns are thick instead of long.
/// </summary>
static class SoldierBodies
{
    /// <summary>Heights of a body's picture, and of one in a rest, in which things fly over the helmet.</summary>
    public const int High = 40, RestHigh = 54;

    /// <summary>Places of the shoulder, of the hand on the weapon, and of the weapon.</summary>
    public static readonly Vector2 Shoulder = V(-8, 15), Grip = V(-1, 5), Weapon = V(0, 8);

    /// <summary>How far the weapon leaps back when it fires.</summary>
    public static readonly Vector2 Kick = V(-2, 0);

    /// <param name="Shift">Tones by which the cloth is painted brighter.</param>
    public readonly record struct Vest(Ramp Cloth, float Shift, Ramp Chevron);

    /// <param name="aside">Pixels by which the chevron has moved, as the soldier turns.</param>
    public static Form Chest(Piece p, Vest vest, Vector2 aside = default)
    {
        var chest = Edged(p, Pod(V(0, 11), 13, 12.4f, boxy: 2.8f).And(Rows(0, 23)), vest.Cloth.Brighter(vest.Shift));
        var chevron = Poly(3, 20, 7, 17, 11, 20, 11, 18, 7, 15, 3, 18);
        p.Coat(chest.And(chevron.Moved(MathF.Round(aside.X), 0)), vest.Chevron);
        return chest;
    }

    /// <summary>The arm that is nearer to the viewer.</summary>
    public static void NearArm(Piece p, Vector2 hand) => Arm(p, Shoulder, hand, Ramp.Olive);

    /// <summary>The sheet in which a soldier turns round. Its weapon changes hands before the chest.</summary>
    /// <param name="weapon">Paints the weapon; it is told which share of its length one sees.</param>
    public static Sheet Turn(string body, Vest vest, Action<Piece> load, Action<Piece, float> weapon) =>
        BodyTurn.Sheet(body, "head_soldier", neck: 22, (p, turn) =>
        {
            float seen = turn.X(BodyTurn.Chest, 1) / .866f, side = 7 * (1 - seen);
            p.Aside(turn.Shift(BodyTurn.Back, 18, late: 8), () => load(p));
            Chest(p, vest, turn.Shift(BodyTurn.Chest, 7));
            if (!turn.Behind(BodyTurn.FarArm)) Arm(p, V(turn.X(BodyTurn.FarArm, 14), 15), V(side, 5), Ramp.Olive);
            weapon(p, seen);
            Arm(p, V(turn.X(BodyTurn.NearArm, 14), 15), V(-side - seen, 5), Ramp.Olive);
        });
}
