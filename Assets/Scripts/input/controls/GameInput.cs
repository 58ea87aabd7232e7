namespace Tarnwel;

/// <summary>The players' input, whatever device it comes from. Methods without a player are about the first one.</summary>
public static partial class GameInput
{
    /// <summary>Always reads every device, for menus that belong to no player.</summary>
    public static readonly Controls MenuAll = new(0);

    /// <summary>The players' controls. The first has every device too, until a second player takes some of them.</summary>
    public static readonly Controls First = new(0);
    public static readonly Controls Second = new(1);

    /// <summary>While these hold a value, they steer in place of the first player, whatever he drives, and on foot.</summary>
    [Party] public static float? ForcedAxis;
    [Party] public static bool? ForcedBeam, ForcedBoost;

    /// <summary>
    /// Whether something under the pointer takes clicks for itself, so that they don't steer: the arrow over the factory's door,
    /// or a developer's tool.
    /// </summary>
    [Party] public static bool PointerOnHotspot;

    /// <summary>
    /// The first player's input; <see cref="Controls"/> explains each. "Enter" means to go into a place, and not the key.
    /// </summary>
    public static bool Held(Command c) => First.Held(c);
    public static bool Pressed(Command c, bool firm = false) => First.Pressed(c, firm);
    public static bool EnterPressed() => First.EnterPressed();
    public static bool SecretPressed() => First.SecretPressed();
    public static void Eat(Command c) => First.Eat(c);
    public static void EatEnter() => First.EatEnter();
    public static float Axis(bool withMouse = true) => First.Axis(withMouse);
    public static bool Boost() => First.Boost();
    public static bool Beam() => First.Beam();
    public static bool PayDoubleClick() => First.PayDoubleClick();

    /// <summary>Swallows a command of this machine's player; over the network, at one tick on both sides.</summary>
    public static void EatOwn(Command c)
    {
        if (Lockstep.Running) Lockstep.EatOwn(c);
        else First.Eat(c);
    }

    /// <summary>Like EatOwn, for all players at this machine, since a menu doesn't tell who closed it.</summary>
    public static void EatOurs(Command c)
    {
        EatOwn(c);
        if (LocalTwo) Second.Eat(c);
    }

    /// <summary>Swallows a command of whoever at this machine has pressed it in this frame, for a menu.</summary>
    public static void EatPressed(Command c)
    {
        if ((LocalTwo ? First : MenuAll).PressedInMenuOrGame(c)) EatOwn(c);
        if (LocalTwo && Second.PressedInMenuOrGame(c)) Second.Eat(c);
    }

    /// <summary>
    /// Lets the players' controls and the menus' follow the devices in this frame, even if nobody asks them. Whoever asks later
    /// then knows what was held and pressed before.
    /// </summary>
    public static void Follow()
    {
        FollowMouse();
        First.Follow();
        Second.Follow();
        MenuAll.Follow();
    }

    /// <summary>Clears the input, so that nothing pressed before carries over into a new world, even if it is still held.</summary>
    public static void NewWorld()
    {
        foreach (var seat in (ReadOnlySpan<Controls>)[First, Second])
        {
            seat.Forget();
            // When two play over the network, Lockstep swallows what is held at this machine, before either side gets it.
            if (!Lockstep.Engaged) seat.EatEnter();
        }
    }
}
