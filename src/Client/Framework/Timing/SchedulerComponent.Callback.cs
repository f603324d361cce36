namespace Gloamfield.Client.Framework;

public sealed partial class SchedulerComponent
{
    /// <summary>One timer. It is used again for others after its end.</summary>
    public sealed class Callback
    {
        /// <summary>The repeat count that means for ever.</summary>
        public const uint InvalidTimes = uint.MaxValue;

        internal uint Number { get; private set; }
        internal object? Owner { get; private set; }
        internal Action<float> Action { get; private set; } = null!;
        internal bool IsDelete { get; set; }
        internal bool UseUnscaleTime { get; set; }
        internal float CurTime { get; set; }
        internal float Interval { get; set; }
        internal uint Times { get; set; }

        internal void Begin(uint number, object owner, Action<float> action)
        {
            Number = number;
            Owner = owner;
            Action = action;
            Times = 1;
        }

        internal bool IsDue(float seconds)
        {
            CurTime += seconds;
            return CurTime >= Interval;
        }

        /// <summary>Forgets everything, so that no handle to the ended timer can touch the next one.</summary>
        internal void Clear()
        {
            Number = 0;
            Owner = null;
            Action = null!;
            IsDelete = UseUnscaleTime = false;
            CurTime = Interval = 0;
        }
    }

    /// <summary>Names a timer, so that its owner can cancel it; the default names none.</summary>
    public readonly struct SchedulerHandle
    {
        private readonly uint _number;

        internal SchedulerHandle(Callback entry)
        {
            Entry = entry;
            _number = entry.Number;
        }

        /// <summary>Still running, or waiting to.</summary>
        public bool IsLive => Entry is { IsDelete: false } && Entry.Number == _number;

        internal Callback? Entry { get; }
    }
}
