namespace Engine.Animation;

/// <summary>A figure in motion: what plays on its tracks, and the pose that follows from it.</summary>
public sealed class Skeleton
{
    private readonly Dictionary<string, int> _bones = [];
    private readonly Dictionary<string, int> _slots = [];
    private readonly int[] _parents;
    private readonly BonePose[] _pose;
    private readonly BonePose[] _poseBefore;
    private readonly Matrix3x2[] _world;
    private readonly float[] _turns;
    private readonly Vector2[] _shifts;
    private readonly (SlotPicture? Picture, Color Color)[] _shown;
    private readonly List<TrackEntry?> _tracks = [];
    private readonly List<TrackEntry> _queue = [];
    private readonly List<TrackEntry> _ended = [];
    private readonly List<string> _reached = [];
    private string _skin = "";
    private bool _isPoseDue;

    /// <summary>Whether something but time changes the next pose.</summary>
    private bool _isChanged;

    public Skeleton(SkeletonData data)
    {
        Data = data;
        _parents = new int[data.Bones.Count];
        _pose = new BonePose[data.Bones.Count];
        _poseBefore = new BonePose[data.Bones.Count];
        _world = new Matrix3x2[data.Bones.Count];
        _turns = new float[data.Bones.Count];
        _shifts = new Vector2[data.Bones.Count];
        _shown = new (SlotPicture?, Color)[data.Slots.Count];
        for (var i = 0; i < data.Bones.Count; i++)
        {
            var bone = data.Bones[i];
            if (bone.Parent.Length > 0 && !_bones.ContainsKey(bone.Parent))
                throw new InvalidDataException($"{data}: bone '{bone.Name}' stands before its parent '{bone.Parent}', or has none");
            _parents[i] = bone.Parent.Length == 0 ? -1 : _bones[bone.Parent];
            _bones[bone.Name] = i;
        }
        for (var i = 0; i < data.Slots.Count; i++)
        {
            _slots[data.Slots[i].Name] = i;
            if (!_bones.ContainsKey(data.Slots[i].Bone))
                throw new InvalidDataException($"{data}: slot '{data.Slots[i].Name}' has no bone '{data.Slots[i].Bone}'");
        }
        ResetPose();
    }

    /// <summary>Raised with every completion on any track, after the entry's own event.</summary>
    public event Action<TrackEntry>? Completed;

    /// <summary>Raised with the name of each moment that an animation comes past.</summary>
    public event Action<string>? Reached;

    public SkeletonData Data { get; }

    public float Speed { get; set; } = 1;

    /// <summary>Chooses among pictures that belong to a skin. The next pose shows it.</summary>
    public string Skin
    {
        get => _skin;
        set => (_skin, _isChanged) = (value, true);
    }

    /// <summary>Grows with every new pose.</summary>
    public int Version { get; private set; }

    public TrackEntry? Current(int track = 0) => track < _tracks.Count ? _tracks[track] : null;

    /// <summary>Plays an animation in place of what the track plays; none when the figure lacks it.</summary>
    public TrackEntry? Play(string animation, bool isLooped = false, int track = 0, float mixDuration = 0)
    {
        if (Data.Find(animation) is not { } found)
            return null;
        TakePose();
        _queue.RemoveAll(queued => queued.Track == track);
        var entry = new TrackEntry(found, track, isLooped) { MixDuration = mixDuration };
        Begin(entry);
        return entry;
    }

    /// <summary>Plays an animation when what the track plays now, and what is queued already, is over; a loop ends with its round.</summary>
    public TrackEntry? Queue(string animation, bool isLooped = false, int track = 0, float mixDuration = 0)
    {
        if (Current(track) is null)
            return Play(animation, isLooped, track, mixDuration);
        if (Data.Find(animation) is not { } found)
            return null;
        var entry = new TrackEntry(found, track, isLooped) { MixDuration = mixDuration };
        _queue.Add(entry);
        return entry;
    }

    public void Clear(int track)
    {
        TakePose();
        if (track < _tracks.Count)
            _tracks[track] = null;
        _queue.RemoveAll(queued => queued.Track == track);
        _isChanged = true;
    }

    public void ClearAll()
    {
        TakePose();
        _tracks.Clear();
        _queue.Clear();
        _isChanged = true;
    }

    /// <summary>Back to the figure at rest, until an animation moves it again.</summary>
    public void ResetPose()
    {
        Rest(_pose);
        ShowFirstPictures();
        PlaceBones();
        _isPoseDue = false;
        _isChanged = true;
        Version++;
    }

    /// <summary>Stands as another figure of the same kind does at this moment, until an animation moves it.</summary>
    public void TakePoseOf(Skeleton other)
    {
        other.TakePose();
        other._pose.CopyTo(_pose, 0);
        other._world.CopyTo(_world, 0);
        other._shown.CopyTo(_shown, 0);
        _isPoseDue = false;
        _isChanged = false;
        Version++;
    }

    /// <summary>Where a bone is in the figure's coordinates: pixels from its feet. None without a bone of that name.</summary>
    public Matrix3x2? PlaceOf(string bone)
    {
        TakePose();
        return _bones.TryGetValue(bone, out var index) ? _world[index] : null;
    }

    /// <summary>Turns a bone by some degrees, whatever the animations do with it. The next pose shows it.</summary>
    public void Turn(string bone, float degrees)
    {
        if (!_bones.TryGetValue(bone, out var index) || _turns[index] == degrees)
            return;
        _turns[index] = degrees;
        _isChanged = true;
    }

    /// <summary>Moves a bone by some pixels, whatever the animations do with it. The next pose shows it.</summary>
    public void Shift(string bone, Vector2 pixels)
    {
        if (!_bones.TryGetValue(bone, out var index) || _shifts[index] == pixels)
            return;
        _shifts[index] = pixels;
        _isChanged = true;
    }

    /// <summary>Goes on by some seconds; 0 shows the moment where the animations stand. A figure that stands still keeps its pose.</summary>
    public void Advance(float seconds)
    {
        var isMoving = seconds == 0 || _isChanged;
        for (var track = 0; track < _tracks.Count; track++)
            if (_tracks[track] is { } entry)
            {
                var before = entry.PoseTime;
                isMoving |= entry.MixedFrom is not null;
                Advance(entry, seconds * Speed);
                isMoving |= entry.PoseTime != before || _tracks[track] != entry;
            }
        if (isMoving)
        {
            _isPoseDue = true;
            _isChanged = false;
            Version++;
        }
        // Handlers may start the next animation and show it at once, which comes here again.
        while (_reached.Count > 0)
        {
            var moment = _reached[0];
            _reached.RemoveAt(0);
            Reached?.Invoke(moment);
        }
        while (_ended.Count > 0)
        {
            var entry = _ended[0];
            _ended.RemoveAt(0);
            entry.RaiseCompleted();
            Completed?.Invoke(entry);
        }
    }

    /// <summary>The pictures in drawing order, placed in the figure's coordinates.</summary>
    internal int SlotCount => _shown.Length;

    internal SlotPicture? PictureOf(int slot, out Matrix3x2 place, out Color color)
    {
        TakePose();
        (var picture, color) = _shown[slot];
        place = Matrix3x2.Identity;
        if (picture?.Sprite is null)
            return null;
        place = Matrix3x2.CreateScale(picture.Scale)
            * Matrix3x2.CreateRotation(picture.Angle * (MathF.PI / 180))
            * Matrix3x2.CreateTranslation(picture.At)
            * _world[_bones[Data.Slots[slot].Bone]];
        return picture;
    }

    private void Begin(TrackEntry entry)
    {
        while (_tracks.Count <= entry.Track)
            _tracks.Add(null);
        if (entry.MixDuration > 0)
            entry.MixedFrom = _tracks[entry.Track];
        _tracks[entry.Track] = entry;
        _isChanged = true;
    }

    private void Advance(TrackEntry entry, float seconds)
    {
        var wasOver = entry.IsOver;
        var round = entry.Length > 0 ? (int)(entry.Time / entry.Length) : 0;
        var start = entry.Time;
        entry.Time += seconds * entry.Speed;
        entry.MixTime += seconds;
        foreach (var moment in entry.Animation.Moments)
            if (entry.HasPassed(moment.At, start))
                _reached.Add(moment.Name);
        if (entry.MixedFrom is { } before)
        {
            before.Time += seconds * before.Speed;
            if (entry.MixShare >= 1)
                entry.MixedFrom = null;
        }
        var hasEnded = entry.IsLooped
            ? entry.Length > 0 && (int)(entry.Time / entry.Length) > round
            : !wasOver && entry.IsOver;
        if (hasEnded)
            _ended.Add(entry);
        if (!hasEnded && !wasOver)
            return;
        if (TakeNext(entry.Track) is { } next)
            Begin(next);
    }

    private TrackEntry? TakeNext(int track)
    {
        for (var i = 0; i < _queue.Count; i++)
        {
            if (_queue[i].Track != track)
                continue;
            var next = _queue[i];
            _queue.RemoveAt(i);
            return next;
        }
        return null;
    }

    /// <summary>Only when somebody looks, or the tracks are about to change: a figure that is out of sight costs next to nothing.</summary>
    private void TakePose()
    {
        if (!_isPoseDue)
            return;
        _isPoseDue = false;
        Rest(_pose);
        ShowFirstPictures();
        for (var track = 0; track < _tracks.Count; track++)
        {
            if (_tracks[track] is not { } entry)
                continue;
            if (entry.MixedFrom is { } before)
            {
                _pose.CopyTo(_poseBefore, 0);
                Apply(before, _poseBefore);
                Apply(entry, _pose);
                for (var i = 0; i < _pose.Length; i++)
                    _pose[i] = BonePose.Mix(_poseBefore[i], _pose[i], entry.MixShare);
            }
            else
            {
                Apply(entry, _pose);
            }
            ShowPictures(entry);
        }
        PlaceBones();
    }

    private void Rest(BonePose[] pose)
    {
        for (var i = 0; i < pose.Length; i++)
        {
            var bone = Data.Bones[i];
            pose[i] = new BonePose(bone.At, bone.Angle, bone.Scale);
        }
    }

    private void Apply(TrackEntry entry, BonePose[] pose)
    {
        var time = entry.PoseTime;
        foreach (var track in entry.Animation.Bones)
        {
            if (track.Keys.Count == 0 || !_bones.TryGetValue(track.Bone, out var index))
                continue;
            var (move, turn, scale) = At(track.Keys, time);
            var bone = Data.Bones[index];
            pose[index] = new BonePose(bone.At + move, bone.Angle + turn, bone.Scale * scale);
        }
    }

    private static (Vector2 Move, float Turn, Vector2 Scale) At(List<BoneKey> keys, float time)
    {
        var next = 0;
        while (next < keys.Count && keys[next].At <= time)
            next++;
        var from = keys[Math.Max(0, next - 1)];
        if (next == 0 || next == keys.Count)
            return (from.Move, from.Turn, from.Scale);
        var to = keys[next];
        var share = Easing.At(to.Ease, (time - from.At) / (to.At - from.At));
        return (Vector2.Lerp(from.Move, to.Move, share), float.Lerp(from.Turn, to.Turn, share), Vector2.Lerp(from.Scale, to.Scale, share));
    }

    private void ShowFirstPictures()
    {
        for (var i = 0; i < _shown.Length; i++)
            _shown[i] = (FindPicture(Data.Slots[i], null), Data.Slots[i].Color);
    }

    private void ShowPictures(TrackEntry entry)
    {
        foreach (var track in entry.Animation.Slots)
        {
            if (!_slots.TryGetValue(track.Slot, out var index))
                continue;
            foreach (var key in track.Keys)
                if (key.At <= entry.PoseTime)
                    _shown[index] = (FindPicture(Data.Slots[index], key.Picture), key.Color);
        }
    }

    /// <summary>Without a name, the first one.</summary>
    private SlotPicture? FindPicture(Slot slot, string? name)
    {
        foreach (var picture in slot.Pictures)
            if ((name is null || picture.Name == name) && (picture.Skin.Length == 0 || picture.Skin == Skin))
                return picture;
        return null;
    }

    private void PlaceBones()
    {
        for (var i = 0; i < _pose.Length; i++)
        {
            ref readonly var pose = ref _pose[i];
            var local = Matrix3x2.CreateScale(pose.Scale)
                * Matrix3x2.CreateRotation((pose.Angle + _turns[i]) * (MathF.PI / 180))
                * Matrix3x2.CreateTranslation(pose.At + _shifts[i]);
            _world[i] = _parents[i] < 0 ? local : local * _world[_parents[i]];
        }
    }
}
