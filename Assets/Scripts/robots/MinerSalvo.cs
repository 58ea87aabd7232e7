namespace Tarnwel;

/// <summary>The rockets with which miners blast ore.</summary>
public partial class MinerSalvo : Component
{
    public partial interface ITarget;
}
