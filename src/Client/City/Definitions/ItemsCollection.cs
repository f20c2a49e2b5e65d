namespace tovo.City;

/// <summary>What can stand in the city: buildings, whose id is their type, and characters.</summary>
public sealed partial class ItemsCollection
{
    public List<ItemData> list = [];

    public sealed partial class ItemData
    {
        public int id;
        public string name = "";

        /// <summary>The side of the square footprint, in cells.</summary>
        public int gridSize = 4;
        public Configuration configuration = new();
        public List<int> idleSprites = [];
        public List<int> walkSprites = [];
        public List<int> attackSprites = [];
        public List<int> destroyedSprites = [];

        public List<int> GetSprites(Common.State state) =>
            state switch
            {
                Common.State.WALK => walkSprites,
                Common.State.ATTACK => attackSprites,
                Common.State.DESTROYED => destroyedSprites,
                _ => idleSprites,
            };

        public void AddSprite(SpriteCollection.SpriteData sprite, Common.State state)
        {
            if (!GetSprites(state).Contains(sprite.id))
                GetSprites(state).Add(sprite.id);
        }
    }

    public sealed class Configuration
    {
        public float buildTime;
        public bool isCharacter;
        public bool isMovable = true;
        public bool isUpgradable = true;

        /// <summary>A character's walking speed, in cells a second.</summary>
        public float speed;
    }
}
