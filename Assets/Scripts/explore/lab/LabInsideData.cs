namespace Tarnwel;

/// <summary>
/// The measures of the hall inside the pet lab, in pixels from its door and above the ground. The art tool paints its sheets to
/// them. A pet sits on each pedestal. Its price in memory planks goes into the dock over it: one till takes planks from a player,
/// the other gives them back. Spare planks lie in the bank's glass jar.
/// </summary>
public static class LabInsideData
{
    /// <summary>
    /// InnerShift: the middle of the hall, where its pictures are placed. FloorH: how far its floor reaches into the ground.
    /// InL, InR: its left and right wall.
    /// </summary>
    public const int InnerShift = 100, FloorH = 3, InL = -850, InR = 1050;

    /// <summary>Places of the pedestals, in the order of PetHall.Places.</summary>
    public static readonly int[] Peds = [-150, -350, -550, -750, 350, 550, 750, 950];

    /// <summary>Relative to a pedestal: its pet's place, and the feet of its two tills' masts, at the height MastY.</summary>
    public const int PetDX = 0, PetY = 49, PayX = -54, RefundX = 54, MastY = 33;

    /// <summary>
    /// Bends of the boom that leads from the pay till up to the dock; x is relative to the pedestal. The refund till's boom is
    /// its mirror image.
    /// </summary>
    public static readonly int[] BoomX = [-50, -47, -25], BoomY = [34, 73, 75];

    /// <summary>
    /// The dock's foot, the step from plank to plank, how far a plank drops in, and the height of the contacts at a plank's foot.
    /// </summary>
    public const int DockY = 88, DockPitch = 9, DockDrop = 7, PlankContacts = 3;

    /// <summary>Pixels by which a dock is wider than its places, and the most places that it has.</summary>
    public const int DockEnds = 13, DockPlaces = 10;

    /// <summary>Place of the bank, and relative to it the feet of its two tills' masts, at the height BankMastY.</summary>
    public const int BankX = 150, BankInX = -47, BankOutX = 47, BankMastY = 33;

    /// <summary>The first column of the bank's jar, counted from the bank's place, and the height of its mouth.</summary>
    public const int BankCol0 = -26, BankMouthY = 71;

    /// <summary>Floor of the bank's jar, column by column from BankCol0.</summary>
    public static readonly int[] BankFloor =
    [
        35, 33, 32, 30, 29, 27, 26, 25, 23, 22, 21, 19, 18, 17, 16, 15, 14, 13, 13, 13, 13, 13, 13, 13, 13, 13,
        13, 13, 13, 13, 13, 13, 13, 13, 13, 14, 15, 16, 17, 18, 19, 21, 22, 23, 25, 26, 27, 29, 30, 32, 33, 35,
    ];

    /// <summary>Ceiling of the bank's jar, column by column from BankCol0.</summary>
    public static readonly int[] BankCeil =
    [
        63, 66, 67, 68, 69, 70, 71, 71, 71, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72,
        72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 72, 71, 71, 71, 70, 69, 68, 67, 66, 63,
    ];
}
