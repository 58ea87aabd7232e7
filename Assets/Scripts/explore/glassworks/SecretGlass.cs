namespace Tarnwel;

/// <summary>
/// The room behind the glassworks' plug of glass, where a memory plank lies under a glass bell. Its door is the arch that stays
/// open once the lens has melted the plug.
/// </summary>
public sealed class SecretGlass : SecretRoom
{
    static readonly Plan PLAN = new("glass", "Секретка-стеклодувня", DoorL: -GlassworksKit.ArchW, DoorR: GlassworksKit.ArchW + 1,
        InL: -25, InR: 326, PictureAt: new(173, 0), ChestAt: 252)
    {
        SunDay = new(1, 0.95f, 0.85f), SunLow = new(1, 0.7f, 0.4f), BeamDay = 0.85f, BeamNight = 0.25f,
        DoorNight = 0.05f, HasWindows = true,
    };

    Glassworks owner;

    public void Init(Glassworks g)
    {
        owner = g;
        Build(g, g.X + GlassworksKit.Plug.X, PLAN, MemoryChest.Look.Bell, chestName: "memory chest", chestKey: "glassworks");
    }

    public override bool InDoor(PlayerBody p) => owner.Open && base.InDoor(p);

    protected override void MoveGate(PlayerBody a, PlayerBody b, float dt) => Guests.Gate = owner.Open ? 1 : 0;
}
