namespace Tarnwel;

// The cannon in its hands and the mortar on its back.
public partial class TitanRig
{
    float cannonT = -1, salvoT = -1;
    int mortarAngle;

    public bool Salvoing => salvoT >= 0;
    public float MuzzleY => Object.Position.Y + TitanData.MuzzleY + lastGy;

    /// <summary>Charges a shot at this place; false when it can't.</summary>
    [Unbuilt] public bool FireCannon(float targetX) => false;

    /// <summary>Sends rockets there; false when it can't.</summary>
    [Unbuilt] public bool OrderSalvo(float targetX, float targetY) => false;

    [Unbuilt] void ChargeStep(float dt) { }
    [Unbuilt] void SalvoStep(float dt) { }
}
