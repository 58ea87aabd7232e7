namespace Tarnwel;

public sealed partial class PackShape
{
    /// <summary>Thickness of the shell in pixels.</summary>
    const int SHELL = 2;

    /// <summary>Width of the opening on top in pixels.</summary>
    const float INLET = 2;

    /// <summary>All backpacks of the game, from the smallest up: each upgrade gives the next.</summary>
    public static readonly PackShape[] Tests =
    [
        new("Мини", topWidth: 4, bottomWidth: 7, height: 10, bottomRound: 3.5f, topRound: 0.8f, SHELL, INLET),
        // Title, height, lid, floor, bottomRound, topRound, the hump's points, shell, inlet, pivot.
        new("Горб 1", 12, 5,    3.5f, 0,    0.8f, [new(7, 10.5f),    new(7, 6.5f),   new(5.5f, 2.5f)], SHELL, INLET),
        new("Горб 2", 13, 7,    5,    0,    0.8f, [new(9.5f, 11.5f), new(9.5f, 7),   new(7.5f, 2.5f)], SHELL, INLET, new(0, 8)),
        new("Горб 3", 15, 7,    5,    1.5f, 0.8f, [new(10, 13),      new(10, 8),     new(8, 3)],       SHELL, INLET, new(0, 9)),
        new("Горб 4", 17, 7.5f, 5,    1.5f, 0.8f, [new(10.5f, 15),   new(10.5f, 9),  new(8, 3.5f)],    SHELL, INLET, new(0, 12)),
        new("Горб 5", 19, 8,    5.5f, 0.5f, 0.8f, [new(11, 16.5f),   new(11, 10.5f), new(8.5f, 4)],    SHELL, INLET, new(0, 13)),
    ];

    /// <summary>Index of the backpack among the shapes above, found by its title; −1 if it isn't there.</summary>
    public int Level
    {
        get
        {
            for (int i = 0; i < Tests.Length; i++)
                if (Tests[i].Title == Title) return i;
            return -1;
        }
    }

    /// <summary>Returns the next better backpack than the one worn; the best is followed by itself. Nobody is given the smallest.</summary>
    public static PackShape Upgrade(PackShape worn) => Tests[Math.Clamp((worn?.Level ?? 0) + 1, 1, Tests.Length - 1)];
}
