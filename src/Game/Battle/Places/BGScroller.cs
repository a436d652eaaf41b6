using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Places;

/// <summary>
/// An endless strip of three equal tiles; the farthest is moved to the other end as the camera travels. Distant strips also follow the
/// camera for parallax.
/// </summary>
public sealed class BGScroller : Component
{
    const float CheckInterval = .1f;

    readonly Restartable rolls = new();
    readonly List<SceneObject> _listTileMap = [];
    readonly Vector3[] _listTileMapOriginLocalPos = new Vector3[3];
    bool _isInitialized, _isFollowCam;
    float _originCamXPosDiff;
    Vector3 _originLocalPos;

    // Set by the template.

    /// <summary>Fills a tile's object, centred on its origin.</summary>
    public Action<SceneObject> MakeTile { get; set; } = null!;

    public float TileXSize { get; set; } = 78.4f;

    /// <summary>The fraction of the camera's movement that it follows: 0 for the ground, nearly 1 for the sky.</summary>
    public float camFollow { get; set; }

    /// <summary>The parent of the tiles of a strip with parallax.</summary>
    public SceneObject? trFollowSource { get; set; }

    public void Init()
    {
        if (!_isInitialized)
        {
            CreateSideTiles();
            _originLocalPos = Object.Position;
            _isInitialized = true;
        }
        else
        {
            Object.Position = _originLocalPos;
            for (int i = 0; i < 3; i++) _listTileMap[i].Position = _listTileMapOriginLocalPos[i];
        }
        if (trFollowSource is not null) trFollowSource.Position = Vector3.Zero;
    }

    /// <summary>The index of the tile nearest to the camera.</summary>
    public int CheckMostNearTile()
    {
        float eye = CameraManager.Follower.Object.WorldPosition.X;
        int nearest = 0;
        for (int i = 1; i < 3; i++)
            if (MathF.Abs(_listTileMap[i].WorldPosition.X - eye) < MathF.Abs(_listTileMap[nearest].WorldPosition.X - eye)) nearest = i;
        return nearest;
    }

    public void CheckTilemapImmediately()
    {
        int nearest = CheckMostNearTile();
        if (nearest != 1)
        {
            var (far, near) = (_listTileMap[2 - nearest], _listTileMap[nearest]);
            far.Position = far.Position with { X = near.Position.X + (nearest == 2 ? TileXSize : -TileXSize) };
            _listTileMap.Remove(far);
            _listTileMap.Insert(nearest == 2 ? 2 : 0, far);
        }
        CheckCamFollow();
    }

    public void StartTileMapRolling() => _ = Roll();

    public void InitCamFollow()
    {
        _originCamXPosDiff = CameraManager.MainCam.Object.WorldPosition.X - Object.WorldPosition.X;
        _isFollowCam = true;
    }

    public void CheckCamFollow()
    {
        if (!_isFollowCam || camFollow == 0 || trFollowSource is null) return;
        float way = CameraManager.MainCam.Object.WorldPosition.X - Object.WorldPosition.X - _originCamXPosDiff;
        trFollowSource.Position = new Vector3(way * camFollow, 0, 0);
    }

    public void SetSideActive(bool isActive)
    {
        _listTileMap[0].SetActive(isActive);
        _listTileMap[2].SetActive(isActive);
    }

    protected override void LateUpdate() => CheckCamFollow();

    protected override void Disabled() => _isFollowCam = false;

    void CreateSideTiles()
    {
        for (int i = 0; i < 3; i++)
        {
            var tile = new SceneObject($"Tile {i}", trFollowSource ?? Object);
            tile.Position = _listTileMapOriginLocalPos[i] = new Vector3((i - 1) * TileXSize, 0, 0);
            MakeTile(tile);
            _listTileMap.Add(tile);
        }
    }

    async GameTask Roll()
    {
        var run = rolls.Begin(this);
        do Guard.Run(static own => own.CheckTilemapImmediately(), this);
        while (await run.Seconds(CheckInterval));
    }
}
