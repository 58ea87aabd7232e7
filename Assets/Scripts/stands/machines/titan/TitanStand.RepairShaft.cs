namespace Tarnwel;

public sealed partial class TitanStand
{
    /// <summary>A shaft that builds a titan, raises it when somebody comes by, takes it back, and begins again.</summary>
    sealed class RepairShaft
    {
        enum Step { Repair, Ready, Rising, Out, Stowing }

        /// <summary>X of the shaft.</summary>
        const float AT = -950;

        /// <summary>Seconds for which the titan stands above the ground.</summary>
        const float OUT_HOLD = 6;

        readonly ShaftRepairFx fx = new() { Order = PAD_ORDER };
        readonly World w;
        readonly TitanHatch hatch;
        Step step;

        /// <summary>Seconds since the repairs began, and since the titan came up.</summary>
        float repairT, outT;

        public RepairShaft(World world, SceneObject root, Func<string, float, TitanRig, TitanHatch> addHatch)
        {
            w = world;
            var rig = new SceneObject("RepairTitan", root) { Position = new(AT + TitanHatch.AXIS, 0) }.Add<TitanRig>();
            rig.Init(TitanField.ORDER);
            hatch = addHatch("RepairHatch", AT, rig);
        }

        public void Tick(float dt, float visitorX)
        {
            hatch.Tick(dt);
            switch (step)
            {
                case Step.Repair: Repair(dt); break;
                case Step.Ready when hatch.IsClosed && Math.Abs(visitorX - AT) < TitanShaft.NEAR:
                    hatch.Play();
                    Sfx.At("titan_rising", AT);
                    step = Step.Rising;
                    break;
                case Step.Rising when !hatch.Busy: (step, outT) = (Step.Out, 0); break;
                case Step.Out when (outT += dt) >= OUT_HOLD:
                    hatch.Stow();
                    step = Step.Stowing;
                    break;
                case Step.Stowing when hatch.IsClosed: (step, repairT) = (Step.Repair, 0); break;
            }
            fx.TickSparks(dt);
            if (step is Step.Repair or Step.Ready) ShaftRepairFx.LoadBar(AT, repairT / TitanShaft.RepairTime);
        }

        void Repair(float dt)
        {
            repairT += dt;
            if (hatch.IsClosed) fx.Tick(w, this, AT, dt);
            if (repairT < TitanShaft.RepairTime) return;
            step = Step.Ready;
            Sfx.At("titan_ready", AT);
        }
    }
}
