namespace Tarnwel;

/// <summary>The tower the rocket is built on.</summary>
[NotSaved("вышка: место пишет карта мира, сборку — запись ракеты")]
public sealed partial class LaunchTower : Entity
{
    [Unbuilt] public void Init(float x) => X = x;

    /// <summary>The rocket's own clamps take the place of the painted ones.</summary>
    [Unbuilt] public void HandClamps() { }
}
