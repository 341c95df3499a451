use explosion
